using Engine;

namespace Game.Offers;

/// <summary>Base class for limited-time offers.</summary>
public abstract class Offer : Component;
