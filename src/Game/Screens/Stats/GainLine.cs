using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Screens;

/// <summary>A line that fades in, counts a value up or down beside the difference, and fades out. Several changes play in turn.</summary>
internal sealed class GainLine : Kit.Panel
{
    private const float CountDelay = 0.2f, FadeSeconds = 0.2f;

    private readonly Kit.Text _text = new(size: 46) { Anchor = Anchor.Fill, Size = new(-40, 0) };
    private readonly float _countSeconds, _holdSeconds, _pauseSeconds;
    private Sequence _sequence;

    /// <param name="pauseSeconds">Before the next change.</param>
    public GainLine(float countSeconds, float holdSeconds, float pauseSeconds)
        : base("row_dark")
    {
        (_countSeconds, _holdSeconds, _pauseSeconds) = (countSeconds, holdSeconds, pauseSeconds);
        Size = new(620, 76);
        Alpha = 0;
        HitTest = HitTestMode.None;
        Add(_text);
    }

    /// <summary>The arrow and the difference, to put after a value.</summary>
    public static string Difference(string text, bool isGain = true) =>
        $"<space=1em>{(isGain ? "UpArrow" : "arrow_down").SpriteNameWithTint()} {text}".Color(StatsDisplayConfig.Current.ValueColor);

    public void Stop()
    {
        _sequence.Kill();
        _sequence = default;
        Alpha = 0;
        HitTest = HitTestMode.None;
    }

    /// <summary>Queues a change behind those added in the same frame since <see cref="Stop"/>.</summary>
    /// <param name="format">Gives the whole line for a value on the way.</param>
    /// <param name="onCounted">Called just before the line fades out.</param>
    public void Append(float from, float to, Func<float, string> format, Action? onCounted = null)
    {
        if (_sequence.IsDone)
        {
            _sequence = Sequence.Of(this).OnComplete(Stop);
            HitTest = HitTestMode.Block;
        }

        _sequence
            .Callback(() => _text.Text = format(from))
            .Append(Tween.To(_text, _ => from, (text, value) => text.Text = format(value), to, _countSeconds).Delay(CountDelay))
            .Join(FadeTo(1, FadeSeconds).Ease(Ease.InOutSine))
            .Interval(_holdSeconds)
            .Callback(() => onCounted?.Invoke())
            .Append(FadeTo(0, FadeSeconds).Ease(Ease.InOutSine))
            .Interval(_pauseSeconds);
    }
}
