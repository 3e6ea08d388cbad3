using Engine;
using Game.Data;
using Game.Levels.Screens;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>Shows the current battle's boss and its five levels.</summary>
[PanelTab(NavigationState.Battle, 0)]
public sealed class BattleTab() : AdventureTab(new BattleChallenge(), "Lead your crowd against enemy armies and their bosses.")
{
    private Kit.Stage _stage = null!;
    private Kit.Tag _bossTag = null!;

    protected override int Number => LevelData.Current.BattleIndex + 1;

    protected override int LevelNumber => LevelData.Current.BattleLevelIndex + 1;

    protected override string Heading => Battle.BattleName.ToUpperInvariant();

    private static Battle Battle => BattleContainer.Current.GetBattleByIndex(LevelData.Current.BattleIndex);

    protected override void Build()
    {
        base.Build();
        Showcase.ColorVariant = UIColor.Orange;
        _stage = Showcase.Add(new Kit.Stage(900, 740) { DesignHeight = 812, Position = new(0, -20) });
        _bossTag = Showcase.Add(new Kit.Tag(UIColor.Red, "", 34) { Anchor = Anchor.TopRight, Position = new(-36, -44) });
    }

    protected override void Populate()
    {
        var boss = BattleConfig.Current.BossData.GetBossProperty(Battle.BossType);
        _stage.Pedestals[0].Show(boss.Model);
        boss.Arm(_stage.Pedestals[0].View);
        _bossTag.Text = $"BOSS: {boss.Name.ToUpperInvariant()}";
        int current = LevelData.Current.BattleLevelIndex;
        for (int i = 0; i < CellCount; i++)
        {
            var status = i == CellCount - 1 ? EraProgressStatus.Boss
                : i < current ? EraProgressStatus.Completed
                : i == current ? EraProgressStatus.Current
                : EraProgressStatus.Next;
            Cells[i].Init(i + 1, status, $"{Battle.GetLevelCompleteReward(i).Diamond:0.#} {CurrencyType.Diamond.InlineIcon()}", isNext: i == current);
        }
    }
}
