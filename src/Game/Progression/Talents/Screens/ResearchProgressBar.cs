/*
 * Shows how far one talent's research has come as a bar with a countdown laid over it. Show picks
 * the talent and refreshes at once; later Update calls read the research afresh from the
 * controller and leave the bar as it is when none is running.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>The progress and the remaining time of a running research.</summary>
public sealed class ResearchProgressBar : Kit.ProgressBar
{
    private readonly Kit.Countdown _countdown;
    private Talent? _talent;
    private DateTime _shownEnd;

    public ResearchProgressBar(float textSize)
        : base(UIColor.Green) => Add(_countdown = new Kit.Countdown("TimeIcon_Emoji".SpriteName() + " ", textSize) { Anchor = Anchor.Fill });

    public void Show(Talent talent)
    {
        _talent = talent;
        // Forgetting the shown end makes the next Update set the countdown again, even if the new
        // research ends at the same moment.
        _shownEnd = default;
        Progress = 0;
        Update();
    }

    protected override void Update()
    {
        if (_talent == null || !TalentManager.Instance.ResearchController.TryGetResearch(_talent.Key, out var research))
        {
            return;
        }

        if (_shownEnd != research.EndTime)
        {
            _countdown.CountTo(_shownEnd = research.EndTime);
        }

        // In whole seconds, because every change of the bar costs a layout pass.
        float progress = Math.Clamp(1 - MathF.Ceiling(research.SecondsLeft) / MathF.Max(1, _talent.NextLevel.ResearchTimeInSeconds), 0, 1);
        // With 149.2 of 600 seconds left, the ceiling gives 150 and the bar stands at 1 - 150/600
        // = 0.75.
        if (Progress != progress)
        {
            Progress = progress;
        }
    }
}
