using Engine;

namespace Game;

/// <summary>Something that the shop offers for a while.</summary>
public abstract class Offer : Component;
