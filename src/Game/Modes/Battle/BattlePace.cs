using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>
/// Keeps the battle from dragging. The road hurries on while nothing is in reach, so that the crowd never waits for the next wave. And time
/// runs faster and faster once the battle can't be lost any more, which doesn't change how it goes.
/// </summary>
public sealed class BattlePace(SceneObject level, BattlePlayer player) : Component
{
    private const float HurriedPace = 6;

    /// <summary>Metres ahead at which gates that can't be shot at still leave time to choose.</summary>
    private const float ChoiceDistance = 16;

    private const float MaxTimeScale = 3.5f;

    /// <summary>By how much the time scale may grow in a second.</summary>
    private const float Acceleration = 2;

    private bool _isDecided;

    /// <summary>Runs only while the level does.</summary>
    public void Init(ChallengeRun run)
    {
        Active = false;
        run.Started += () => Active = true;
        run.Ended += _ => Active = false;
    }

    protected override void Update()
    {
        ForwardRunner.SetPace(IsAnythingInReach() ? 1 : HurriedPace);
        if (!_isDecided && IsWinCertain())
        {
            _isDecided = true;
            BattleLevelManager.Instance.Sounds.PlayHorn();
            RunFloatingTexts.ShowMilestone(player, "Finish them!");
        }

        if (_isDecided && Time.Scale > 0) // not paused
        {
            Time.Scale = MathF.Min(FindTimeScale(), Time.Scale + Acceleration * Time.RealDelta);
        }
    }

    protected override void OnDisabled()
    {
        if (Time.Scale > 0)
        {
            Time.Scale = 1;
        }
    }

    /// <summary>Each enemy takes one warrior with him at most, so fewer enemies than warriors can't win.</summary>
    private bool IsWinCertain()
    {
        var battle = BattleLevelManager.Instance;
        return battle.BattleBoss == null && battle.AliveEnemyCount < player.GetCrowdController().GetAliveWarriorCount() && !IsAnyGateLeft();
    }

    /// <summary>The more warriors there are for each enemy, the less is left to see.</summary>
    private float FindTimeScale()
    {
        float superiority = (float)player.GetCrowdController().GetAliveWarriorCount() / Math.Max(1, BattleLevelManager.Instance.AliveEnemyCount);
        return Math.Clamp(superiority, 1, MaxTimeScale);
    }

    private bool IsAnyGateLeft()
    {
        foreach (var item in level.Children)
        {
            if (item is IBattleGate { IsOpen: true } && item.WorldPosition.Z > 0)
            {
                return true;
            }
        }

        return false;
    }

    private bool IsAnythingInReach()
    {
        float reach = player.GetPlayerShooterController().Reach;
        foreach (var item in level.Children)
        {
            if (item.Active && IsInReach(item, reach))
            {
                return true;
            }
        }

        return false;
    }

    private static bool IsInReach(SceneObject item, float reach) => item switch
    {
        BattleEnemy enemy => enemy.Warrior is { IsKilled: false } warrior && warrior.WorldPosition.Z < reach,
        BattleCrowdCountGate => item.WorldPosition.Z is > 0 and < ChoiceDistance,
        Spawnable => item.WorldPosition.Z > 0 && item.WorldPosition.Z < reach,
        _ => false,
    };
}
