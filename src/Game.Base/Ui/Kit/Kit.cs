using System.Collections.Concurrent;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>The widgets and colours that all screens are built from.</summary>
public static partial class Kit
{
    /// <summary>Colour of all outlines and shadows.</summary>
    public static readonly Color Outline = Color.FromHex("#1D1B3A");

    /// <summary>For body text on light backgrounds.</summary>
    public static readonly Color Navy = Color.FromHex("#34406E");

    /// <summary>For highlighted values.</summary>
    public static readonly Color Gold = Color.FromHex("#FFE14D");

    /// <summary>For gains.</summary>
    public static readonly Color Lime = Color.FromHex("#B6FF6A");

    /// <summary>For gains on light backgrounds, where <see cref="Lime"/> needs an outline to be readable.</summary>
    public static readonly Color Green = Color.FromHex("#178A2C");

    /// <summary>For losses on light backgrounds.</summary>
    public static readonly Color Crimson = Color.FromHex("#CF2342");

    /// <summary>For secondary text on blue.</summary>
    public static readonly Color PaleBlue = Color.FromHex("#CFE6FF");

    /// <summary>Tint of a disabled icon.</summary>
    public static readonly Color DisabledTint = new(0.6f, 0.62f, 0.7f, 0.6f);

    /// <summary>Overlay that dims the screen behind a window.</summary>
    public static readonly Color DimColor = Color.FromHex("#0B0936").Fade(0.86f);

    /// <summary>Gold gradient for the most important text on a screen.</summary>
    public static readonly TextStyle GoldTextStyle = TextStyle.Outlined with { Gradient = new(Color.FromHex("#FFF58A"), Color.FromHex("#FFB01A")) };

    /// <summary>Extra size of a backdrop, which then covers the screen even while its parent moves or shrinks.</summary>
    public const float Overhang = 2000;

    private const float MinFontSize = 22;

    /// <summary>Cached, because lists recolour their cells while they scroll.</summary>
    private static readonly ConcurrentDictionary<(string Name, UIColor Color), string> _coloredSpriteNames = [];

    /// <summary>Returns a colour variant of a sprite, such as <c>card_blue</c>.</summary>
    public static Sprite ColoredSprite(string name, UIColor color) =>
        Assets.Get<Sprite>(_coloredSpriteNames.GetOrAdd((name, color), static key => $"{key.Name}_{key.Color.ToString().ToLowerInvariant()}"));
}
