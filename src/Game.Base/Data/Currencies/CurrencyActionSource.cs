namespace Game.Data;

/// <summary>The cause of a balance change. The numeric values are sent to analytics.</summary>
public enum CurrencyActionSource
{
    None = 0,
    InLevel = 1,
    IAP = 2,
    Rw = 3,
    DebugMenu = 4,
    LevelComplete = 5,
    TimelinePass = 6,
    TowerFund = 7,
    Compensation = 8,
    MineFund = 9,
}
