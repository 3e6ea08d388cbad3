using Engine;

namespace Game;

/// <summary>The colours of all screens.</summary>
public static class Palette
{
    /// <summary>Outlines and shadows.</summary>
    public static readonly Color Ink = Color.Hex("#1D1B3A");

    /// <summary>Sentences on white.</summary>
    public static readonly Color Navy = Color.Hex("#34406E");

    /// <summary>Numbers that grow.</summary>
    public static readonly Color Gold = Color.Hex("#FFE14D");

    /// <summary>What the player gains.</summary>
    public static readonly Color Lime = Color.Hex("#B6FF6A");

    /// <summary>What lies behind a window.</summary>
    public static readonly Color Dim = Ink with { A = 0.76f };
}
