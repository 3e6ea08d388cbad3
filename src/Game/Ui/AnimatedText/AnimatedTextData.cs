using System.Numerics;
using Engine;

namespace Game.Ui;

/// <summary>One layer of an animated text.</summary>
public sealed class AnimatedTextData
{
    /// <summary>Outline, shadow and per-letter gradient.</summary>
    public TextStyle TextStyle = TextStyle.Outlined;

    /// <summary>Offset of this layer from the text's position.</summary>
    public Vector2 Offset;
    public float Scale = 1;

    /// <summary>Tweens that run in parallel on each letter.</summary>
    public List<AnimatedTextTweenConfiguration> TweenConfigurations = [];
}
