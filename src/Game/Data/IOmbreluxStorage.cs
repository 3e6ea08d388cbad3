namespace Game;

/// <summary>Marks what the publisher's storage may keep.</summary>
public interface IOmbreluxStorage;
