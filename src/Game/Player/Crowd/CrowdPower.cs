using Game.Data;
using Game.Levels;

namespace Game.Player;

/// <summary>
/// The player's power: what the crowd can do to a wall. It is the damage a second, with the warriors who will join on the way.
/// Every upgrade but income raises it.
/// </summary>
public static class CrowdPower
{
    private const int TimeMachinesPerRun = 5;

    /// <param name="growth">What an upgrade would add.</param>
    /// <returns>0 while the home screen has no crowd.</returns>
    public static float Calculate(CrowdGrowth growth = default)
    {
        if (GameManager.Instance.PlayerManager is not { } player || LevelManager.Instance.CurrentLevel?.TimeMachineManager is not { } machines)
        {
            return 0;
        }

        var crowd = player.GetCrowdController();
        var shooter = player.GetPlayerShooterController();
        float clones = MathF.Min(1, StatsCalculator.Instance.GetStat(StatType.WarriorCloneChance, StatSourceFlag.All));
        float recruits = CountRecruits(MathF.Min(TimeMachine.MaxCrowdLimit, machines.WarriorCount));
        growth = growth with { Recruits = (1 + clones) * MathF.Min(growth.Recruits, CountRecruits(TimeMachine.MaxCrowdLimit) - recruits) };
        return crowd.CrowdStatsController.GetPower(shooter, (1 + clones) * recruits, growth);
    }

    /// <summary>That of the crowd as it is now, with all that the road has given and taken.</summary>
    public static float CalculateCurrent(PlayerManager player) =>
        player.GetCrowdController().CrowdStatsController.GetCurrentPower(player.GetPlayerShooterController());

    /// <summary>Without the blessings, whose end would look like a loss.</summary>
    public static float CalculateLasting() => StatsCalculator.Instance.CalculateWithout(StatSourceFlag.Blessing, static () => Calculate());

    /// <summary>How many warriors usually join in a run.</summary>
    /// <param name="perMachine">How many a time machine holds.</param>
    internal static float CountRecruits(float perMachine) => TimeMachinesPerRun * perMachine;
}
