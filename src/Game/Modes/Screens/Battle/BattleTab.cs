using Game.Data;
using Game.Screens;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>Shows the current battle's five levels.</summary>
[PanelTab(NavigationState.Battle, 0)]
public sealed class BattleTab() : AdventureTab(new BattleChallenge())
{
    protected override int Number => LevelData.Current.BattleIndex + 1;

    protected override int LevelNumber => LevelData.Current.BattleLevelIndex + 1;

    protected override void Populate()
    {
        var battle = BattleContainer.Current.GetBattleByIndex(LevelData.Current.BattleIndex);
        int current = LevelData.Current.BattleLevelIndex;
        for (int i = 0; i < CellCount; i++)
        {
            var status = i == CellCount - 1 ? EraProgressStatus.Boss
                : i < current ? EraProgressStatus.Completed
                : i == current ? EraProgressStatus.Current
                : EraProgressStatus.Next;
            Cells[i].Init(i + 1, status, $"{battle.GetLevelCompleteReward(i).Diamond:0.#} {CurrencyType.Diamond.InlineIcon()}", isNext: i == current);
        }
    }
}
