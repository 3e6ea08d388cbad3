using System.Numerics;
using Engine;

namespace Game.Extras;

/// <summary>Style and entrance animation of a headline: layers of the same text, each with its own colours and tweens.</summary>
public sealed class AnimatedTextConfig
{
    /// <summary>Null for the game's default font.</summary>
    public Font? FontAsset;
    public float SpacingPerChar;
    public bool WrappingEnabled;

    /// <summary>Minimum and maximum font size; the largest that fits is used.</summary>
    public Vector2 FontSizeRange = new(16, 72);
    public Anchor Alignment = Anchor.Center;

    /// <summary>Radius of the arc that the text is bent along; 0 for straight text.</summary>
    public float ArcRadius;

    /// <summary>The layers, bottom first.</summary>
    public List<AnimatedTextData> AnimatedTextDatas = [];
}
