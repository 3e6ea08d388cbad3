using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>A line that fades in, counts a value up or down beside the difference, and fades out. Several changes play in turn.</summary>
internal sealed class GainLine : Kit.Panel
{
    private const float CountDelay = 0.2f, CountSeconds = 0.48f, HoldSeconds = 0.8f, FadeSeconds = 0.2f, PauseSeconds = 0.1f;

    private readonly Kit.Text _text = new(size: 46) { Anchor = Anchor.Fill, Size = new(-40, 0) };
    private Sequence _sequence;

    public GainLine()
        : base("shade")
    {
        Size = new(620, 76);
        Alpha = 0;
        HitTest = HitTestMode.None;
        Add(_text);
    }

    /// <summary>The arrow and the difference, to put after a value.</summary>
    public static string Difference(string text, bool isGain) =>
        $"<space=1em>{(isGain ? "UpArrow" : "arrow_down").SpriteNameWithTint()} {text}".Color(StatsDisplayConfig.Current.ValueColor);

    public void Stop()
    {
        _sequence.Kill();
        _sequence = default;
        Alpha = 0;
    }

    /// <summary>Queues a change behind those added in the same frame since <see cref="Stop"/>.</summary>
    /// <param name="format">Gives the whole line for a value on the way.</param>
    /// <param name="onCounted">Called just before the line fades out.</param>
    public void Append(float from, float to, Func<float, string> format, Action? onCounted)
    {
        if (_sequence.IsDone)
        {
            _sequence = Sequence.Of(this).OnComplete(Stop);
        }

        _sequence
            .Callback(() => _text.Text = format(from))
            .Append(Tween.To(_text, _ => from, (text, value) => text.Text = format(value), to, CountSeconds).Delay(CountDelay))
            .Join(FadeTo(1, FadeSeconds).Ease(Ease.InOutSine))
            .Interval(HoldSeconds)
            .Callback(() => onCounted?.Invoke())
            .Append(FadeTo(0, FadeSeconds).Ease(Ease.InOutSine))
            .Interval(PauseSeconds);
    }
}
