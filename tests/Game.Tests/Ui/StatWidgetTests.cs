/*
 * Checks that stat widgets show the bonus of the source they were set up for. Each test starts its
 * own game, registers Source controllers with the StatsCalculator, adds widgets to the main canvas
 * and initialises them while Bonus is still 0. The bonus then changes silently, and the widgets
 * learn of it through Report or UpdateStats.
 */
using Game.Data;
using Game.Extras;
using Game.Screens;
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class StatWidgetTests
{
    [Theory]
    [InlineData(StatSourceFlag.Pets, 0.25f)]
    [InlineData(StatSourceFlag.Champions, 0)]
    public void StatLabelsFollowOnlyTheirOwnSource(StatSourceFlag changedSource, float shown)
    {
        using var game = TestGame.Start();
        var source = new Source(StatSourceFlag.Pets);
        var other = new Source(StatSourceFlag.Champions);
        StatsCalculator.Instance.RegisterStatController(source);
        StatsCalculator.Instance.RegisterStatController(other);
        var single = UIManager.Instance.MainCanvas.Add(new StatInfoLabelButton());
        var several = UIManager.Instance.MainCanvas.Add(new MultipleStatsLabel());
        single.Setup(StatType.Damage, StatSourceFlag.Pets, onClicked: null, getValue: _ => source.Bonus);
        several.Setup([StatType.Damage, StatType.Range], StatSourceFlag.Pets, onInfoButtonClicked: null);
        single.Init();
        several.Init();

        // Set in both cases. When Champions reports instead, the widgets must stay at 0 although
        // the pets' bonus is already 0.25.
        source.Bonus = 0.25f;
        (changedSource == StatSourceFlag.Pets ? source : other).Report();
        game.Wait(2);
        Assert.Equal((shown, shown), (single.FindInTree<StatView>()!.Value, several.FindInTree<StatView>()!.Value));
    }

    [Fact]
    public void AStatLineCountsAWarriorBonusFromItsFirstWarrior()
    {
        using var game = TestGame.Start();
        var source = new Source(StatSourceFlag.Pets) { Stat = StatType.AddWarrior };
        StatsCalculator.Instance.RegisterStatController(source);
        var panel = UIManager.Instance.MainCanvas.Add(new PlayerStatsPanel(StatSourceFlag.Pets));
        panel.Init();
        source.Bonus = 1;
        // Nothing is reported here, so this call is what makes the panel read the new bonus.
        panel.UpdateStats();
        game.Wait(1);
        Assert.Contains("+1", panel.FindInTree<GainLine>()!.FindInTree<Kit.Text>()!.Text);
    }

    private sealed class Source(StatSourceFlag flag) : BaseStatsController
    {
        public float Bonus { get; set; }

        /// <summary>Null to change all stats.</summary>
        public StatType? Stat { get; init; }

        public override StatSourceFlag StatSourceFlag => flag;

        /// <summary>
        /// With Stat null, statType is compared with itself, so the bonus applies to whatever is
        /// asked. With AddWarrior set, Damage gives 0.
        /// </summary>
        public override float GetStat(StatType statType) => (Stat ?? statType) == statType ? Bonus : 0;

        public void Report() => ReportChange(0.25f, StatType.Damage);
    }
}
