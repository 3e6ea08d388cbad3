using Engine;

namespace Game;

/// <summary>Base class for limited-time offers.</summary>
public abstract class Offer : Component;
