namespace Game;

/// <summary>A table whose records carry keys.</summary>
public abstract class GuidContainerAsset;
