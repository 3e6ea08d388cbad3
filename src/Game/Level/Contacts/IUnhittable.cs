using Engine;

namespace Game;

/// <summary>Stops bullets and takes no harm.</summary>
public interface IUnhittable : ILiving;
