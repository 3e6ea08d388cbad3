using Engine;

namespace Game;

/// <summary>The widgets and colours that all screens are built from.</summary>
public static partial class Kit
{
    /// <summary>Colour of all outlines and shadows.</summary>
    public static readonly Color Ink = Color.Hex("#1D1B3A");

    /// <summary>For body text on light backgrounds.</summary>
    public static readonly Color Navy = Color.Hex("#34406E");

    /// <summary>For highlighted values.</summary>
    public static readonly Color Gold = Color.Hex("#FFE14D");

    /// <summary>For gains.</summary>
    public static readonly Color Lime = Color.Hex("#B6FF6A");

    /// <summary>For secondary text on blue.</summary>
    public static readonly Color Pale = Color.Hex("#CFE6FF");

    /// <summary>Tint of a disabled icon.</summary>
    public static readonly Color Asleep = new(0.6f, 0.62f, 0.7f, 0.6f);

    /// <summary>Overlay that dims the screen behind a window.</summary>
    public static readonly Color Dim = Color.Hex("#0B0A1E").Fade(0.87f);

    /// <summary>Gold gradient for the most important text on a screen.</summary>
    public static readonly TextLook Golden = TextLook.Outlined with { Gradient = new(Color.Hex("#FFF58A"), Color.Hex("#FFB01A")) };

    private const float SmallestText = 22;

    /// <summary>Returns a colour variant of a sprite, such as <c>card_blue</c>.</summary>
    public static Sprite Piece(string name, UIColor color) => Assets.Get<Sprite>($"{name}_{color.ToString().ToLowerInvariant()}");
}
