using Game.Core;

namespace Game.Data;

/// <summary>
/// A balance change. <see cref="CurrencyManager.IncreaseCurrency"/> raises this before the change, all other operations
/// after.
/// </summary>
public struct CurrencyEventContext(GameMode gameMode, CurrencyAction currencyAction, CurrencyOperationData currencyOperationData)
    : IBaseEventContext
{
    public CurrencyAction CurrencyAction = currencyAction;
    public CurrencyOperationData CurrencyOperationData = currencyOperationData;

    public GameMode GameMode { get; set; } = gameMode;
}
