using System.Numerics;
using Engine;

namespace Game.Extras;

/// <summary>One tween applied to every letter of a layer, staggered by letter.</summary>
public sealed class AnimatedTextTweenConfiguration
{
    /// <summary>Selects which From/To pair below is used.</summary>
    public AnimatedTextTweenType AnimatedTextTweenType;
    public float DurationPerChar = 0.5f;

    /// <summary>Seconds between the starts of neighbouring letters.</summary>
    public float DelayPerChar = 0.05f;
    public float InitialDelay;
    public Ease Ease = Ease.OutQuad;
    public bool IsLoop;
    public LoopMode LoopType;

    public Color FromColor = Color.White;
    public Color ToColor = Color.White;
    public float FromAlpha, ToAlpha = 1;
    public Vector2 FromOffset, ToOffset;

    /// <summary>In degrees; the rotation takes the shortest path.</summary>
    public Vector3 FromRotate, ToRotate;
    public Vector2 FromScale = Vector2.One;
    public Vector2 ToScale = Vector2.One;
}

public enum AnimatedTextTweenType
{
    Color = 0,
    Fade = 1,
    Offset = 2,
    Rotate = 3,
    Scale = 4,
}
