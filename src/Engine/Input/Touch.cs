using System.Numerics;

namespace Engine;

/// <summary>A finger or the mouse on the screen, in canvas units.</summary>
public readonly record struct Touch(Vector2 Position, Vector2 Delta, int Finger);
