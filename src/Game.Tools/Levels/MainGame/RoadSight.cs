using System.Numerics;
using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>Finds dangers that the player sees too late, because something taller hides them from the run's camera.</summary>
internal static class RoadSight
{
    private const float SecondsAhead = 1.7f;
    private const float CrowdDepth = 3; // its first warriors are that far ahead of the player
    private const float SeenShare = 0.7f;
    private const float EscapeDistance = 12; // to a saw, from what stands before it: a second after the last moment at which the crowd is busy there
    private const float CrowdHalfWidth = 1.8f;
    private const int Samples = 5; // across a danger, and upwards

    /// <summary>The dangers that come into sight too late, behind objects of the same road or of <paramref name="others"/>.</summary>
    public static IEnumerable<SpawnData> FindHidden(IReadOnlyCollection<SpawnData> dangers, IReadOnlyCollection<SpawnData> others)
    {
        var covers = others.Where(static other => RoadObjects.GetCover(other) != default).ToList();
        return dangers.Where(danger => RoadObjects.GetDangerSize(danger) is { X: > 0 } size && (IsTrap(danger, size.X, others) || !IsSeen(danger, size, covers)));
    }

    /// <summary>Whoever runs at a gate or a time machine looks at its sign, and can steer on only behind it.</summary>
    private static bool IsTrap(SpawnData danger, float width, IEnumerable<SpawnData> others) => danger is ObstacleSpawnData && others.Any(offer =>
        offer is TimeMachineSpawnData or DoubleShotGateSpawnData or GateSpawnData { scale.X: >= 1 }
        && danger.position.Z - offer.position.Z is > 0 and < EscapeDistance
        && MathF.Abs(danger.position.X - offer.position.X) < width / 2 + CrowdHalfWidth);

    private static bool IsSeen(SpawnData danger, Vector2 size, List<SpawnData> covers)
    {
        var settings = CameraSettings.Current;
        var eye = settings.Cameras[CameraState.Default].defaultOffset;
        eye.X += danger.position.X; // of a crowd that walks straight into it
        eye.Z += danger.position.Z - CrowdDepth - SecondsAhead * PlayerMovementSettings.Current.data.playerSpeed;
        int seen = 0;
        for (int i = 0; i < Samples * Samples; i++)
        {
            float across = (i % Samples + 0.5f) / Samples - 0.5f;
            float up = (i / Samples + 0.5f) / Samples;
            var point = danger.position + new Vector3(across * size.X, up * size.Y, 0);
            seen += covers.Exists(cover => Covers(cover, eye, point)) ? 0 : 1;
        }

        return seen >= SeenShare * Samples * Samples;
    }

    private static bool Covers(SpawnData cover, Vector3 eye, Vector3 point)
    {
        float z = cover.position.Z;
        if (z >= point.Z - 0.1f || z <= eye.Z)
        {
            return false;
        }

        var onCover = Vector3.Lerp(eye, point, (z - eye.Z) / (point.Z - eye.Z)) - cover.position;
        var (width, bottom, top) = RoadObjects.GetCover(cover);
        return MathF.Abs(onCover.X) < width / 2 && onCover.Y > bottom && onCover.Y < top;
    }
}
