using System.Numerics;

namespace Engine;

internal enum InputKind
{
    Press,
    Hold,
    Move,
    Release,
    Wheel,
    Text,
    KeyDown,
    KeyUp,
}

/// <summary>A raw input event, queued until the next frame.</summary>
internal readonly record struct InputEvent(InputKind Kind, Vector2 Position = default, int Finger = 0, Key Key = Key.None, string? Text = null);
