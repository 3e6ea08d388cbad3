using Engine;
using Game.Levels;

namespace Game.Modes;

/// <summary>
/// Hurries the road on while nothing is in reach, so that the crowd never waits for the next wave. Once the battle can't be lost any more, time
/// runs faster and faster.
/// </summary>
public sealed class BattlePace(SceneObject level, BattlePlayer player) : FightPace
{
    private const float HurriedPace = 6;

    /// <summary>Metres ahead at which gates that can't be shot at still leave time to choose.</summary>
    private const float ChoiceDistance = 16;

    private const float MaxTimeScale = 3.5f;

    private bool _isDecided;

    protected override void Update()
    {
        ForwardRunner.SetPace(IsAnythingInReach() ? 1 : HurriedPace);
        if (!_isDecided && IsWinCertain())
        {
            _isDecided = true;
            BattleLevelManager.Instance.Sounds.PlayHorn();
        }

        base.Update();
    }

    /// <summary>The more warriors there are for each enemy, the less is left to see.</summary>
    protected override float FindTimeScale()
    {
        float superiority = (float)player.GetCrowdController().GetAliveWarriorCount() / Math.Max(1, BattleLevelManager.Instance.AliveEnemyCount);
        return _isDecided ? Math.Clamp(superiority, 1, MaxTimeScale) : 1;
    }

    /// <summary>Each enemy takes one warrior with him at most, so fewer enemies than warriors can't win.</summary>
    private bool IsWinCertain()
    {
        var battle = BattleLevelManager.Instance;
        return battle.BattleBoss == null && battle.AliveEnemyCount < player.GetCrowdController().GetAliveWarriorCount() && !IsAnyGateLeft();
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
