/*
 * Draws a headline as stacked labels, one for each layer of the configuration, and runs that
 * layer's tweens on each letter. Setup stores the configuration and Build creates the labels, so
 * one of them has to run after the layers are filled in. Init then sets the text, shows the
 * element and starts a coroutine that waits a frame before PlayAnimation creates the tweens. The
 * labels and the configured layers are matched by index.
 */
using System.Numerics;
using Engine;

namespace Game.Extras;

/// <summary>A layered headline whose letters animate in one after another.</summary>
public sealed class AnimatedTextController : Element
{
    /// <summary>
    /// Label i belongs to AnimatedTextDatas[i]. After layers are added or removed, Build must run
    /// before PlayAnimation, or the indices no longer match.
    /// </summary>
    private readonly List<Label> _labels = [];
    private AnimatedTextConfig _animatedTextConfig = new();
    private string _text = "";
    private Coroutine _startRoutine;

    public void Setup(AnimatedTextConfig animatedTextConfig)
    {
        _animatedTextConfig = animatedTextConfig;
        Build();
    }

    /// <summary>Rebuilds the layers after the configuration has changed.</summary>
    public void Build()
    {
        foreach (var label in _labels)
        {
            label.DestroyNow();
        }

        _labels.Clear();
        foreach (var data in _animatedTextConfig.AnimatedTextDatas)
        {
            // CreateLabel runs before the label joins the list, so the count used in its name is
            // the layer's index, starting at 0.
            _labels.Add(Add(CreateLabel(data)));
        }
    }

    public void SetText(string text)
    {
        // Remembered so that a later Build can give the new labels the same text.
        _text = text;
        foreach (var label in _labels)
        {
            label.Text = text;
        }
    }

    /// <summary>Shows a text and starts its animation.</summary>
    public void Init(string text)
    {
        SetText(text);
        Active = true;
        // Stops a start that is still waiting for its frame, so two quick calls don't both play
        // the animation.
        _startRoutine.Stop();
        _startRoutine = Run(StartAnimation());
    }

    public void Exit() => Active = false;

    public void PlayAnimation()
    {
        for (int i = 0; i < _labels.Count; i++)
        {
            // Ends the tweens of an earlier play first, since looping ones would otherwise keep
            // writing to the same letters as the new ones.
            Tween.KillAll(_labels[i]);
            foreach (var tween in _animatedTextConfig.AnimatedTextDatas[i].TweenConfigurations)
            {
                for (int letter = 0; letter < _labels[i].Letters.Length; letter++)
                {
                    Start(tween, _labels[i], letter);
                }
            }
        }
    }

    private Label CreateLabel(AnimatedTextData data)
    {
        var label = new Label
        {
            Name = $"animatedText_{_labels.Count}",
            Anchor = Anchor.Fill,
            Position = data.Offset,
            LocalScale = new(data.Scale),
            Font = _animatedTextConfig.FontAsset,
            TextStyle = data.TextStyle with { Gradient = data.GetColorGradient() },
            Spacing = _animatedTextConfig.SpacingPerChar,
            WordWrap = _animatedTextConfig.WrappingEnabled,
            Align = _animatedTextConfig.Alignment,
            AutoSize = _animatedTextConfig.FontSizeRange,
            HitTest = HitTestMode.None,
            Text = _text,
        };
        // A radius of 0 means straight text, so no curve is attached; it would also make the curve
        // divide by zero on a baseline of 0.
        if (_animatedTextConfig.ArcRadius != 0)
        {
            label.Add(new CircularTextCurve { Radius = _animatedTextConfig.ArcRadius });
        }

        return label;
    }

    /// <summary>Stays hidden for one frame, until the letters have been laid out.</summary>
    private IEnumerator<Wait> StartAnimation()
    {
        // Alpha hides the element while it stays active, so the labels can still be laid out.
        // PlayAnimation needs that layout because it creates tweens per entry in Letters.
        Alpha = 0;
        yield return Wait.Frame;
        Alpha = 1;
        PlayAnimation();
    }

    private static void Start(AnimatedTextTweenConfiguration config, Label label, int letter)
    {
        var style = label.GetLetterStyle(letter);
        float seconds = config.DurationPerChar;
        var tween = config.AnimatedTextTweenType switch
        {
            AnimatedTextTweenType.Color =>
                Tween.To(label, _ => style.Color, (_, color) => style.Color = color, config.ToColor, seconds).From(config.FromColor),
            AnimatedTextTweenType.Fade =>
                Tween.To(label, _ => style.Alpha, (_, alpha) => style.Alpha = alpha, config.ToAlpha, seconds).From(config.FromAlpha),
            AnimatedTextTweenType.Offset =>
                Tween.To(label, _ => style.Offset, (_, offset) => style.Offset = offset, config.ToOffset, seconds).From(config.FromOffset),
            AnimatedTextTweenType.Rotate =>
                Tween.To(label, _ => style.Angles, (_, angles) => style.Angles = angles, ShortestRotation(config.FromRotate, config.ToRotate), seconds).From(config.FromRotate),
            _ =>
                Tween.To(label, _ => style.Scale, (_, scale) => style.Scale = scale, config.ToScale, seconds).From(config.FromScale),
        };
        // Staggers the letters: with no initial delay and 0.05 seconds per letter, the letter at
        // index 3 starts after 0.15 seconds.
        tween.Ease(config.Ease).Delay(config.InitialDelay + config.DelayPerChar * letter);
        if (config.IsLoop)
        {
            tween.Loop(-1, config.LoopType);
        }
    }

    /// <summary>The target angles, wrapped so that each axis rotates by at most 180 degrees.</summary>
    private static Vector3 ShortestRotation(Vector3 from, Vector3 to) =>
        new(ShortestAngle(from.X, to.X), ShortestAngle(from.Y, to.Y), ShortestAngle(from.Z, to.Z));

    /// <summary>
    /// The remainder lies between -180 and 180. From 350 to 10 the difference of -340 becomes 20,
    /// so the target is 370 and the letter turns 20 degrees forward. A full turn from 0 to 360
    /// becomes 0 and doesn't move.
    /// </summary>
    private static float ShortestAngle(float from, float to) => from + MathF.IEEERemainder(to - from, 360);
}
