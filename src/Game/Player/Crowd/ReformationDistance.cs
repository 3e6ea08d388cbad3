namespace Game;

/// <summary>How long the crowd leaves gaps after a death: seconds, or metres of road.</summary>
public readonly record struct ReformationDistance(float Distance, bool IsDurationBased);
