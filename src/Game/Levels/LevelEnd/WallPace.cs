using Game.Player;

namespace Game.Levels;

/// <summary>
/// Lets the time run faster while the crowd is far stronger than the wall, which changes neither what it breaks nor what that pays. The player
/// chooses his lanes at the usual pace, and at this pace the last layers are decided that his lane promises, and he reads that his lane is locked.
/// </summary>
public sealed class WallPace(List<WallStage> stages, WallLanes lanes) : FastForward(acceleration: 5)
{
    /// <summary>How many of the promised layers are broken at the usual pace.</summary>
    private const int DecisiveLayers = 3;

    private const float MaxPace = 4;

    /// <summary>In metres before the next part of the wall.</summary>
    private const float ChoiceDistance = 26;

    /// <summary>In metres before the usual pace must be back.</summary>
    private const float BrakingDistance = 12;

    protected override float FindTimeScale()
    {
        var player = GameManager.Instance.IsRunning ? LevelManager.Instance.CurrentLevel?.Player : null; // the debug console can end a run here
        return player?.SectionType == SectionType.LevelEndShooter && !lanes.IsShowingLock ? FindPace(player) : 1;
    }

    private float FindPace(PlayerManager player)
    {
        var crowd = player.GetCrowdController();
        float front = crowd.WorldPosition.Z + crowd.GetFront();
        return float.Lerp(1, MaxPace, Math.Clamp((FindSlowZone() - front) / BrakingDistance, 0, 1));
    }

    /// <returns>Where the usual pace must be back along the road.</returns>
    private float FindSlowZone()
    {
        foreach (var stage in stages)
        {
            if (stage.IsInReach && !stage.IsWorthReaching)
            {
                return float.MaxValue;
            }

            if (stage.Taken == null && stage.IsInReach)
            {
                return stage.Layers[0].WorldPosition.Z - ChoiceDistance;
            }

            int decisive = (stage.Taken?.Layers ?? 0) - DecisiveLayers - stage.Start;
            if (decisive < stage.Layers.Count && !stage.IsBroken)
            {
                return stage.Layers[Math.Max(0, decisive)].WorldPosition.Z;
            }
        }

        return float.MaxValue;
    }
}
