namespace Game.Champions.Screens;

public enum ChampionTabState
{
    Default,

    /// <summary>A champion waits for the slot whose occupant it replaces.</summary>
    ClickSlotToSwapChampions,

    /// <summary>An empty slot waits for a champion.</summary>
    ClickChampionToAssignToSlot,
}
