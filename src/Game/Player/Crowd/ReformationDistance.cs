namespace Game.Player;

/// <summary>The delay before the crowd regroups after a death: seconds if duration-based, otherwise metres travelled.</summary>
public readonly record struct ReformationDistance(float Distance, bool IsDurationBased);
