using System.Numerics;
using Engine;

namespace Game;

/// <summary>One motion that every letter of a layer makes, one letter after the other.</summary>
public sealed class AnimatedTextTweenConfiguration
{
    /// <summary>Which of the values below count.</summary>
    public AnimatedTextTweenType AnimatedTextTweenType;
    public float DurationPerChar = 0.5f;

    /// <summary>So much later than the letter before.</summary>
    public float DelayPerChar = 0.05f;
    public float InitialDelay;
    public Ease Ease = Ease.OutQuad;
    public bool IsLoop;
    public Repeat LoopType;

    public Color FromColor = Color.White, ToColor = Color.White;
    public float FromAlpha, ToAlpha = 1;
    public Vector2 FromOffset, ToOffset;

    /// <summary>Degrees; it turns the shorter way.</summary>
    public Vector3 FromRotate, ToRotate;
    public Vector2 FromScale = Vector2.One, ToScale = Vector2.One;
}

public enum AnimatedTextTweenType
{
    Color = 0,
    Fade = 1,
    Offset = 2,
    Rotate = 3,
    Scale = 4,
}
