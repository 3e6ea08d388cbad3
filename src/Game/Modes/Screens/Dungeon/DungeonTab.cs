using Game.Data;
using Game.Levels;
using Game.Screens;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>The dungeon's page of the adventure panel. Its strip runs on from one dungeon into the next.</summary>
[PanelTab(NavigationState.Battle, 1)]
public sealed class DungeonTab() : AdventureTab(new DungeonChallenge())
{
    private const int LevelsPerDungeon = 3;

    protected override int Number => LevelData.Current.DungeonIndex + 1;

    protected override int LevelNumber => LevelData.Current.DungeonLevelIndex + 1;

    private static DungeonContainer Dungeons => DungeonContainer.Current;

    protected override void Populate()
    {
        // The current level is centred, except in the first and the last dungeon, where the strip stands still.
        int start = LevelData.Current.DungeonIndex * LevelsPerDungeon, current = start + LevelData.Current.DungeonLevelIndex;
        int first = start == 0 ? 0 : (LevelData.Current.DungeonIndex == Dungeons.DungeonCount - 1 ? start : current) - CellCount / 2;
        for (int i = 0; i < CellCount; i++)
        {
            ShowLevel(Cells[i], first + i, current);
        }
    }

    /// <param name="position">Counts the levels of all dungeons, as does <paramref name="current"/>.</param>
    private static void ShowLevel(AdventureCell cell, int position, int current)
    {
        var (index, level) = Math.DivRem(position, LevelsPerDungeon);
        var status = position < current ? EraProgressStatus.Completed : position == current ? EraProgressStatus.Current : EraProgressStatus.Next;
        var dungeon = Dungeons.GetDungeonByIndex(index);
        var keys = dungeon.GetRewards(level).Select(static key => $"{key.Amount}{key.RewardType.AsCurrencyType().InlineIcon()}");
        cell.Init(level + 1, status, string.Join(" ", keys), position == current, position >= current && level == LevelsPerDungeon - 1 ? "VERY HARD" : "");
        cell.ShowEra(dungeon.Era.EraName, dungeon.HexagonColor);
    }
}
