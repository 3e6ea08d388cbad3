using System.Numerics;
using Engine;

namespace Game;

/// <summary>How a headline looks and comes in: layers of the same text, each with its own colours and motions.</summary>
public sealed class AnimatedTextConfig
{
    /// <summary>The game's own font unless set.</summary>
    public Font? FontAsset;
    public float SpacingPerChar;
    public bool WrappingEnabled;

    /// <summary>The text takes the largest size that fits.</summary>
    public Vector2 FontSizeRange = new(16, 72);
    public Pin Alignment = Pin.Center;

    /// <summary>Bends the text along a circle; 0: straight.</summary>
    public float ArcRadius;

    /// <summary>The layers, bottom first.</summary>
    public List<AnimatedTextData> AnimatedTextDatas = [];
}
