namespace Game.Data;

/// <summary>Marker for the save root that the publisher SDK stores.</summary>
public interface IOmbreluxStorage;
