using Engine;
using Game.Levels;

namespace Game.Modes;

/// <summary>Hurries the road on while nothing is in reach, so that the crowd never waits for the next wave.</summary>
public sealed class BattlePace(SceneObject level, BattlePlayer player) : Component
{
    private const float HurriedPace = 6;

    /// <summary>Metres ahead at which gates that can't be shot at still leave time to choose.</summary>
    private const float ChoiceDistance = 16;

    /// <summary>Runs only while the level does.</summary>
    public void Init(ChallengeRun run)
    {
        Active = false;
        run.Started += () => Active = true;
        run.Ended += _ => Active = false;
    }

    protected override void Update() => ForwardRunner.SetPace(IsAnythingInReach() ? 1 : HurriedPace);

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
