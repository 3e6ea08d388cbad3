using System.Numerics;
using Engine;

namespace Game;

/// <summary>One layer of an animated text.</summary>
public sealed class AnimatedTextData
{
    /// <summary>Outline, shadow and the colours over each letter.</summary>
    public TextLook TextLook = TextLook.Outlined;

    /// <summary>So far it lies beside the others.</summary>
    public Vector2 Offset;
    public float Scale = 1;

    /// <summary>How each letter moves, all at the same time.</summary>
    public List<AnimatedTextTweenConfiguration> TweenConfigurations = [];
}
