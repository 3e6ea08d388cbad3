using Game.Core;

namespace Game.Data;

/// <summary>A request to change a balance.</summary>
public readonly struct CurrencyOperationData(
    CurrencyType currencyType, float value, GameMode gameMode, CurrencyActionSource currencyActionSource)
{
    /// <summary>A change that belongs to no game mode and has no source.</summary>
    public CurrencyOperationData(CurrencyType currencyType, float value)
        : this(currencyType, value, GameMode.Unknown, CurrencyActionSource.None)
    {
    }

    public CurrencyType CurrencyType { get; } = currencyType;

    /// <summary>The amount before any multiplier.</summary>
    public float Value { get; } = value;

    public GameMode GameMode { get; } = gameMode;

    public CurrencyActionSource CurrencyActionSource { get; } = currencyActionSource;

    public bool IsCollectedInLevel => CurrencyActionSource is CurrencyActionSource.InLevel or CurrencyActionSource.DebugMenu;

    public override string ToString() =>
        $"CurrencyOperationData: CurrencyType={CurrencyType}, Value={Value}, GameMode={GameMode}, CurrencyActionSource={CurrencyActionSource}, ";
}
