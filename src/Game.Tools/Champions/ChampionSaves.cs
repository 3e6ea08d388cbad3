using Game.App;
using Game.Champions;

namespace Game.Tools;

/// <summary>Seeds champions for gallery pages, benchmarks and tests.</summary>
internal static class ChampionSaves
{
    /// <summary>Unlocks a champion in a saved game.</summary>
    /// <param name="slot">-1 to leave it out of the lineup.</param>
    public static void Own(VaskDB save, ChampionType type, int level = 1, int slot = -1)
    {
        save.ChampionsData.ChampionPersistentDatas.Add(ChampionPersistentData.CreateChampionPersistentData(type, true, level));
        if (slot >= 0)
        {
            save.ChampionsData.SlotStates[slot] = true;
            save.ChampionsData.ActiveChampions[slot] = type;
        }
    }
}
