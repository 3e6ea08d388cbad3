/*
 * Stacks one label per entry of the configuration's AnimatedTextDatas, all showing the same text,
 * and runs each entry's tweens on every letter of its label. Setup stores the configuration and
 * builds the labels; Init then sets the text, activates the element and starts a routine that
 * plays the tweens one frame later. The label at index i belongs to the entry at index i, so after
 * entries are added or removed, Build must run before PlayAnimation.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>A headline in layers whose letters come in one after the other.</summary>
public sealed class AnimatedTextController : Element
{
    private readonly List<Label> _labels = [];
    private AnimatedTextConfig _animatedTextConfig = new();
    /// <summary>
    /// Kept here as well as in the labels, so that layers built after SetText start with the
    /// current text.
    /// </summary>
    private string _text = "";
    private Routine _start;

    public void Setup(AnimatedTextConfig animatedTextConfig)
    {
        _animatedTextConfig = animatedTextConfig;
        Build();
    }

    /// <summary>Make the layers anew, after the configuration has changed.</summary>
    public void Build()
    {
        foreach (var label in _labels)
        {
            label.DestroyNow();
        }

        _labels.Clear();
        foreach (var data in _animatedTextConfig.AnimatedTextDatas)
        {
            _labels.Add(Add(MakeLabel(data)));
        }
    }

    public void SetText(string text)
    {
        _text = text;
        foreach (var label in _labels)
        {
            label.Text = text;
        }
    }

    /// <summary>Show a text, letter by letter.</summary>
    public void Init(string text)
    {
        SetText(text);
        Active = true;
        // Ends a start that is still waiting for its frame, so that two quick calls don't both
        // play.
        _start.Stop();
        _start = Run(StartAnimation());
    }

    public void Exit() => Active = false;

    public void PlayAnimation()
    {
        for (int i = 0; i < _labels.Count; i++)
        {
            // Start creates its tweens on the label, so this ends those of an earlier run, endless
            // loops included, before new ones write to the same letters.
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

    private Label MakeLabel(AnimatedTextData data)
    {
        var label = new Label
        {
            Name = $"animatedText_{_labels.Count}",
            Pin = Pin.Fill,
            Position = data.Offset,
            LocalScale = new(data.Scale),
            Font = _animatedTextConfig.FontAsset,
            Look = data.TextLook,
            Spacing = _animatedTextConfig.SpacingPerChar,
            Wraps = _animatedTextConfig.WrappingEnabled,
            Align = _animatedTextConfig.Alignment,
            AutoSize = _animatedTextConfig.FontSizeRange,
            Touches = Touches.None,
            Text = _text,
        };
        // Zero means straight text, so such a label gets no curve at all.
        if (_animatedTextConfig.ArcRadius != 0)
        {
            label.Add(new CircularTextCurve { Radius = _animatedTextConfig.ArcRadius });
        }

        return label;
    }

    /// <summary>Hidden for one frame, until the letters have their places.</summary>
    private IEnumerator<Wait> StartAnimation()
    {
        Alpha = 0;
        yield return Wait.Frame;
        Alpha = 1;
        PlayAnimation();
    }

    private static void Start(AnimatedTextTweenConfiguration config, Label label, int letter)
    {
        // The tweens below capture this style, so each one changes a single letter of a single
        // layer.
        var style = label.Style(letter);
        float seconds = config.DurationPerChar;
        // Scale has no arm of its own: it takes the default one, as would a value that isn't
        // listed.
        var tween = config.AnimatedTextTweenType switch
        {
            AnimatedTextTweenType.Color =>
                Tween.To(label, _ => style.Color, (_, color) => style.Color = color, config.ToColor, seconds).From(config.FromColor),
            AnimatedTextTweenType.Fade =>
                Tween.To(label, _ => style.Alpha, (_, alpha) => style.Alpha = alpha, config.ToAlpha, seconds).From(config.FromAlpha),
            AnimatedTextTweenType.Offset =>
                Tween.To(label, _ => style.Offset, (_, offset) => style.Offset = offset, config.ToOffset, seconds).From(config.FromOffset),
            AnimatedTextTweenType.Rotate =>
                Tween.To(label, _ => style.Angles, (_, angles) => style.Angles = angles, Nearest(config.FromRotate, config.ToRotate), seconds).From(config.FromRotate),
            _ =>
                Tween.To(label, _ => style.Scale, (_, scale) => style.Scale = scale, config.ToScale, seconds).From(config.FromScale),
        };
        // With the default delay of 0.05 and no initial delay, letter 3 starts after 0.15 seconds
        // and, at 0.5 seconds per letter, ends at 0.65.
        tween.Ease(config.Ease).Delay(config.InitialDelay + config.DelayPerChar * letter);
        if (config.IsLoop)
        {
            tween.Loop(-1, config.LoopType);
        }
    }

    /// <summary>The same angles, at most half a turn away.</summary>
    private static Vector3 Nearest(Vector3 from, Vector3 to) =>
        new(Near(from.X, to.X), Near(from.Y, to.Y), Near(from.Z, to.Z));

    /// <summary>
    /// The remainder lies between -180 and 180. From 350 to 10 the difference of -340 becomes 20,
    /// so the tween runs to 370 instead of back through 180. A full turn, such as 0 to 360, becomes
    /// no motion.
    /// </summary>
    private static float Near(float from, float to) => from + MathF.IEEERemainder(to - from, 360);
}
