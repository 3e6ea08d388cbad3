using Game.Player;

namespace Game.Levels;

/// <summary>
/// Lets the time run faster while the crowd is far stronger than the wall, which changes neither what it breaks nor what that pays. The
/// last layers that its lane promises are decided at the usual pace.
/// </summary>
/// <param name="layers">Of the wall, the first one in front.</param>
/// <param name="signs">By lane; empty if the lanes are alike.</param>
public sealed class WallPace(List<LevelEndLayer> layers, List<LaneSign> signs) : FastForward(acceleration: 5)
{
    /// <summary>How many of the promised layers are broken at the usual pace.</summary>
    private const int DecisiveLayers = 3;

    /// <summary>What the way to those layers takes, however long it is.</summary>
    private const float RushSeconds = 3.5f;

    private const float MaxPace = 4;

    /// <summary>In metres before the decisive layers.</summary>
    private const float BrakingDistance = 12;

    private float _rushPace;

    protected override float FindTimeScale()
    {
        var player = GameManager.Instance.IsRunning ? LevelManager.Instance.CurrentLevel?.Player : null; // the debug console can end a run here
        return player?.SectionType == SectionType.LevelEndShooter ? FindPace(player) : 1;
    }

    private float FindPace(PlayerManager player)
    {
        var crowd = player.GetCrowdController();
        float front = crowd.WorldPosition.Z + crowd.GetFront();
        if (signs.Count == 0 || front < layers[0].WorldPosition.Z - Hexagon.Radius || layers[0].FindNearest(crowd.WorldPosition.X) is not { } lane)
        {
            return 1;
        }

        int decisive = Math.Max(0, signs[layers[0].Hexagons.IndexOf(lane)].Layers - DecisiveLayers);
        float distance = layers[decisive].WorldPosition.Z - front;
        if (_rushPace == 0)
        {
            _rushPace = Math.Clamp(distance / player.GetPlayerRunnerController().PlayerVerticalSpeed / RushSeconds, 1, MaxPace);
        }

        return float.Lerp(1, _rushPace, Math.Clamp(distance / BrakingDistance, 0, 1));
    }
}
