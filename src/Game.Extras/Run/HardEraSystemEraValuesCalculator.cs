using Game.Levels;

namespace Game.Extras;

/// <summary>Applies the remote values of hard era tables.</summary>
public sealed class HardEraSystemEraValuesCalculator : EraValuesCalculator;
