using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>Explains a feature in a few illustrated steps, which appear one after another.</summary>
public abstract class FeatureInfoDialog : DialogBase
{
    protected const float BodyWidth = 840;

    private const float DefaultFadeInDuration = 0.2f, ExitButtonDelay = 0.2f, WindowMargins = 200;

    private Sequence _initSequence;

    protected FeatureInfoDialog(string title, UIColor color, float stepsHeight)
        : base(title, color, BodyWidth + 80, stepsHeight + WindowMargins)
    {
        // The hint pulses by itself, so its parent is what scales in.
        var hint = Window.Frame.Add(new Element { Anchor = Anchor.Bottom, Position = new(0, -80), HitTest = HitTestMode.None, Children = [new Kit.TapToContinue()] });
        PreFeatureInfoAnimations.Add(new() { RectTransform = Window.Frame, Duration = 0.3f, Ease = Ease.OutBack });
        PostFeatureInfoAnimations.Add(new() { RectTransform = hint });
    }

    /// <summary>The parts that scale in before the steps.</summary>
    protected List<RectFadeInConfiguration> PreFeatureInfoAnimations { get; } = [];

    /// <summary>The parts that scale in after the steps.</summary>
    protected List<RectFadeInConfiguration> PostFeatureInfoAnimations { get; } = [];

    public override void Init()
    {
        base.Init();
        PlayInitSequence();
    }

    public override void Exit()
    {
        _initSequence.Kill();
        base.Exit();
    }

    protected virtual void PlayInitSequence()
    {
        _initSequence.Kill();
        _initSequence = Sequence.Of(this);
        float time = InsertParts(PreFeatureInfoAnimations, 0);
        time = InsertParts(PostFeatureInfoAnimations, InsertSteps(_initSequence, time));
        _initSequence.Insert(0, Window.Dimmer.FadeTo(1, DefaultFadeInDuration).From(0));
        _initSequence.Insert(time + ExitButtonDelay, Window.CloseButton.ScaleTo(1, DefaultFadeInDuration).From(Vector3.Zero));
    }

    /// <summary>Adds the entrances of the steps from a start time, and returns the time at which they end.</summary>
    protected abstract float InsertSteps(Sequence sequence, float time);

    protected override Sequence PlayFadeIn() => Sequence.Of(this);

    protected override Sequence PlayFadeOut() => Sequence.Of(this);

    private float InsertParts(List<RectFadeInConfiguration> parts, float time)
    {
        float start = time;
        foreach (var part in parts)
        {
            float seconds = part.Duration < 0 ? DefaultFadeInDuration : part.Duration;
            float delay = MathF.Max(0, part.Delay);
            start = part.SequenceInsertType == SequenceInsertType.Join ? start : time;
            _initSequence.Insert(start + delay, part.RectTransform.ScaleTo(1, seconds).From(Vector3.Zero).Ease(part.Ease));
            time = MathF.Max(time, start + delay + seconds);
        }

        return time;
    }
}
