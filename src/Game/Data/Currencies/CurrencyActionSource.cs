namespace Game;

/// <summary>What caused a change of a currency. The numbers reach the analytics events.</summary>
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
