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
    private const int Samples = 5; // across a danger, and upwards

    /// <summary>The dangers that come into sight too late, behind objects of the same road or of <paramref name="others"/>.</summary>
    public static IEnumerable<SpawnData> FindHidden(IReadOnlyCollection<SpawnData> dangers, IReadOnlyCollection<SpawnData> others)
    {
        var covers = others.Where(static other => RoadObjects.GetCover(other) != default).ToList();
        return dangers.Where(danger => RoadObjects.GetDangerSize(danger) is { X: > 0 } size && !IsSeen(danger, size, covers));
    }

    private static bool IsSeen(SpawnData danger, Vector2 size, List<SpawnData> covers)
    {
        var settings = CameraSettings.Current;
        var eye = settings.Cameras[CameraState.Default].defaultOffset;
        eye.X += danger.position.X * settings.HorizontalFollowFactor; // of a crowd that walks straight into it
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
