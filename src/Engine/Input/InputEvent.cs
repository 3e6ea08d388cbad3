using System.Numerics;

namespace Engine;

internal enum InputKind
{
    Press,
    Move,
    Release,
    Wheel,
    Text,
    KeyDown,
    KeyUp,
}

/// <summary>Something the player did since the last frame.</summary>
internal readonly record struct InputEvent(InputKind Kind, Vector2 Position = default, int Finger = 0, Key Key = Key.None, string? Text = null);
