namespace Game.Levels;

/// <summary>Applies the remote values.</summary>
public sealed class EarlyContentOpeningEraValuesCalculator : EraValuesCalculator;
