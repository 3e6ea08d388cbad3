/*
 * Holds the look and the tweens of one text layer. AnimatedTextController reads it when it builds
 * the layer's label, and reads the tweens again each time it plays the animation, so a change to
 * the style shows only after a rebuild.
 */
using System.Numerics;
using Engine;

namespace Game.Extras;

/// <summary>One layer of an animated text.</summary>
public sealed class AnimatedTextData
{
    /// <summary>Outline and shadow.</summary>
    public TextStyle TextStyle = TextStyle.Outlined;

    /// <summary>
    /// Selects which of the colours below GetColorGradient uses; the others are ignored.
    /// </summary>
    public ColorMode ColorMode;
    public Color Color = Color.White;
    public Color ColorHorizontalLeft = Color.White;
    public Color ColorHorizontalRight = Color.White;
    public Color ColorVerticalTop = Color.White;
    public Color ColorVerticalBottom = Color.White;
    public Color ColorFourCornersTopLeft = Color.White;
    public Color ColorFourCornersTopRight = Color.White;
    public Color ColorFourCornersBottomLeft = Color.White;
    public Color ColorFourCornersBottomRight = Color.White;

    /// <summary>Offset of this layer from the text's position.</summary>
    public Vector2 Offset;
    public float Scale = 1;

    /// <summary>Tweens that run in parallel on each letter.</summary>
    public List<AnimatedTextTweenConfiguration> TweenConfigurations = [];

    /// <summary>
    /// The four-colour form runs bottom left, top left, top right, bottom right, which is why the
    /// horizontal case repeats left twice and then right twice. Single falls to the last case, with
    /// Color at both ends.
    /// </summary>
    public Gradient GetColorGradient() => ColorMode switch
    {
        ColorMode.HorizontalGradient => new(ColorHorizontalLeft, ColorHorizontalLeft, ColorHorizontalRight, ColorHorizontalRight),
        ColorMode.VerticalGradient => new(ColorVerticalTop, ColorVerticalBottom),
        ColorMode.FourCornersGradient => new(ColorFourCornersBottomLeft, ColorFourCornersTopLeft, ColorFourCornersTopRight, ColorFourCornersBottomRight),
        _ => new(Color, Color),
    };
}
