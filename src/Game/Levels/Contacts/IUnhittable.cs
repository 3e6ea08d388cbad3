using Engine;

namespace Game.Levels;

/// <summary>An object that blocks bullets without taking damage.</summary>
public interface IUnhittable : IDestroyable;
