using Engine;

namespace Game;

/// <summary>The parts that all screens are built from, in one style.</summary>
public static partial class Kit
{
    /// <summary>Every outline and shadow.</summary>
    public static readonly Color Ink = Color.Hex("#1D1B3A");

    /// <summary>Sentences on light ground.</summary>
    public static readonly Color Navy = Color.Hex("#34406E");

    /// <summary>Numbers that grow.</summary>
    public static readonly Color Gold = Color.Hex("#FFE14D");

    /// <summary>Gains.</summary>
    public static readonly Color Lime = Color.Hex("#B6FF6A");

    /// <summary>Notes on blue.</summary>
    public static readonly Color Pale = Color.Hex("#CFE6FF");

    /// <summary>Makes an icon look asleep.</summary>
    public static readonly Color Asleep = new(0.6f, 0.62f, 0.7f, 0.6f);

    /// <summary>Over the screen behind a window.</summary>
    public static readonly Color Dim = Color.Hex("#0B0A1E").Fade(0.87f);

    /// <summary>Letters of gold, for what matters most on a screen.</summary>
    public static readonly TextLook Golden = TextLook.Outlined with { Gradient = new(Color.Hex("#FFF58A"), Color.Hex("#FFB01A")) };

    private const float SmallestText = 22;

    /// <summary>A piece in one of its colours, such as <c>card_blue</c>.</summary>
    public static Sprite Piece(string name, UIColor tone) => Assets.Get<Sprite>($"{name}_{tone.ToString().ToLowerInvariant()}");
}
