using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>The pass level and its experience. A gain fills the bar once for each level that it passes.</summary>
public sealed class TimelinePassExperienceBar : Element
{
    private const float FillSeconds = 0.4f, FlightSeconds = 0.4f, BurstInterval = 0.06f;
    private const int BurstSize = 4, Bursts = 3;

    private readonly Kit.ProgressBar _bar = new(UIColor.Orange, size: 42);
    private readonly Kit.Icon _badge = new("hex_now", 124);
    private readonly Kit.Text _levelLabel = new(size: 56) { Size = new(96, 70) };
    private Sequence _experienceGainSequence;
    private Tween _badgePunch;
    private float _experienceOnDisplay;
    private int _level, _shownLevel;

    public TimelinePassExperienceBar()
    {
        Add(_bar.Inset(84, 24, 0, 24));
        Add(_badge.CenterAt(58, 60)).Add(_levelLabel);
        Particles.Target = _badge;
    }

    /// <summary>The popup adds this above its content.</summary>
    public ScreenParticles Particles { get; } = new()
    {
        Effect = new Effect("pass_experience", new Emitter { Sprite = Assets.Get<Sprite>("xp"), Lifetime = new(0.55f, 0.7f), Speed = new(300, 700), Size = new(60, 80) }),
    };

    private static TimelinePassManager Pass => TimelinePassManager.Instance;

    public void SetView()
    {
        StopExperienceGainSequence();
        ShowLevel(_level = Pass.Level);
        SetExperienceOnDisplay(Pass.Experience);
    }

    /// <param name="sourceRect">The control from which the experience flies in, if any.</param>
    public void UpdateExperience(Element? sourceRect)
    {
        if (sourceRect != null)
        {
            Run(EmitBursts(sourceRect.WorldPosition.AsVector2()));
        }

        bool wasRunning = StopExperienceGainSequence();
        float from = _experienceOnDisplay;
        _experienceGainSequence = Sequence.Of(this).Interval(sourceRect != null && !wasRunning ? FlightSeconds : 0);
        for (; _level < Pass.Level; _level++, from = 0)
        {
            AppendFill(from, Pass.TimelinePassConfig.GetRequiredExperience(_level)).OnComplete(ShowNextLevel);
        }

        AppendFill(from, Pass.Experience);
    }

    /// <returns>True if an animation was running; it jumps to its end.</returns>
    public bool StopExperienceGainSequence()
    {
        bool wasRunning = !_experienceGainSequence.IsDone;
        _experienceGainSequence.Complete();
        return wasRunning;
    }

    private Tween AppendFill(float from, float to)
    {
        var fill = Tween.To(this, _ => from, static (bar, value) => bar.SetExperienceOnDisplay(value), to, FillSeconds).Ease(Ease.InOutSine);
        _experienceGainSequence.Append(fill);
        return fill;
    }

    private void ShowNextLevel()
    {
        ShowLevel(_shownLevel + 1);
        SetExperienceOnDisplay(0);
        _badgePunch.Complete();
        _badgePunch = _badge.Punch(TransformChannel.Scale, new Vector3(0.4f), 0.35f, 3);
        AudioManager.Instance.PlayAudio(AudioTypes.TimeMachineUpgrade);
    }

    private void ShowLevel(int level)
    {
        _shownLevel = level;
        _levelLabel.Text = level >= Pass.TimelinePassConfig.RewardSteps.Count ? "XP" : $"{level}";
    }

    private void SetExperienceOnDisplay(float value)
    {
        float required = Pass.TimelinePassConfig.GetRequiredExperience(_shownLevel);
        _experienceOnDisplay = value;
        _bar.Progress = value / required;
        _bar.TextLabel.Write($"{(int)MathF.Round(value)}/{(int)MathF.Round(required)}");
    }

    private IEnumerator<Wait> EmitBursts(Vector2 from)
    {
        for (int i = 0; i < Bursts; i++)
        {
            Particles.Emit(BurstSize, from);
            yield return Wait.Seconds(BurstInterval);
        }
    }
}
