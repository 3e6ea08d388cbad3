namespace Game;

/// <summary>A currency changes: see the currency manager for which comes first, the change or this.</summary>
public struct CurrencyEventContext(GameMode gameMode, CurrencyAction currencyAction, CurrencyOperationData currencyOperationData)
    : IBaseEventContext
{
    public CurrencyAction CurrencyAction = currencyAction;
    public CurrencyOperationData CurrencyOperationData = currencyOperationData;

    public GameMode GameMode { get; set; } = gameMode;
}
