/*
 * Carries one balance change from its requester through CurrencyManager to the currency and the
 * bus listeners, and can't be altered on the way.
 */
using Game.Core;

namespace Game.Data;

/// <summary>A request to change a balance.</summary>
public readonly struct CurrencyOperationData(
    CurrencyType currencyType, float value, GameMode gameMode, CurrencyActionSource currencyActionSource)
{
    public CurrencyType CurrencyType { get; } = currencyType;

    /// <summary>The amount before any multiplier.</summary>
    public float Value { get; } = value;

    public GameMode GameMode { get; } = gameMode;

    public CurrencyActionSource CurrencyActionSource { get; } = currencyActionSource;

    /// <summary>
    /// Decides whether a gain counts towards the level's collected amount; LevelComplete and Rw,
    /// for instance, do not.
    /// </summary>
    public bool IsCollectedInLevel => CurrencyActionSource is CurrencyActionSource.InLevel or CurrencyActionSource.DebugMenu;

    public override string ToString() =>
        $"CurrencyOperationData: CurrencyType={CurrencyType}, Value={Value}, GameMode={GameMode}, CurrencyActionSource={CurrencyActionSource}, ";
}
