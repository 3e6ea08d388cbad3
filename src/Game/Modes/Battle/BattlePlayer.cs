using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>The battle's player. It stands at the world's origin and only moves sideways.</summary>
public sealed class BattlePlayer() : SideModePlayer(GameMode.Battle, StandStill())
{
    protected override CrowdRules GetRules(Era era) => base.GetRules(era) with
    {
        SideStepSensitivity = BattleConfig.Current.SideStepAnimationSensitivity,
        ReformationDistance = new(1, IsDurationBased: true),
    };

    /// <summary>The warriors whom the player has bought at home come along, as evolved as they are.</summary>
    protected override float GetBonus(StatType stat) => StatsCalculator.Instance.GetStat(stat, StatSourceFlag.CrowdOnly);

    protected override void OnKilled() => BattleLevelManager.Instance.FailLevel();

    /// <summary>The main game's steering, without forward speed.</summary>
    private static PlayerMovementSettings StandStill()
    {
        var road = PlayerMovementSettings.Current.data;
        return new()
        {
            data = new()
            {
                bounds = road.bounds,
                SidewaysSpeed = road.SidewaysSpeed,
                HorizontalInputSpeed = road.HorizontalInputSpeed,
                ClampSpeed = road.ClampSpeed,
                playerSpeed = 0,
            },
        };
    }
}
