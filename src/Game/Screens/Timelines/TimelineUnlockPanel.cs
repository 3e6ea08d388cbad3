/*
 * Supplies the timeline part of the unlock sequence that the base class runs. PresentEra shows the
 * completed row, shrinks it, then grows the new row, with the title changing alongside; the base
 * class presents the rewards once it returns. Both rows share one place on the screen, so their
 * active flags decide which is seen.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Ui;

namespace Game.Screens;

/// <summary>Shown when a timeline is completed: its row of eras shrinks away and the next one grows.</summary>
[UIScreen(ScreenLayer.Panels, State.TimelineUnlock)]
public sealed class TimelineUnlockPanel : UnlockPanel
{
    private const float RowSeconds = 0.8f;

    private readonly Kit.Ribbon _title = new(UIColor.Orange, "", 104) { Position = new(0, 620), Size = new(980, 187) };
    private readonly TimelineElementList _pastTimelineElementList = new();
    private readonly TimelineElementList _currentTimelineElementList = new();
    /// <summary>
    /// Holds the shrink tween first and the grow tween after it, so Exit can complete whichever was
    /// started last.
    /// </summary>
    private Tween _timelineScaleTween;

    public TimelineUnlockPanel()
        : base(CompletedStage.Timeline)
    {
        Cards.Add(new Element { Children = [_pastTimelineElementList, _currentTimelineElementList] });
        Add(_title);
    }

    public override void Exit()
    {
        _timelineScaleTween.Complete();
        base.Exit();
    }

    protected override IEnumerator<Wait> PresentEra()
    {
        var pastEras = GameplayRuntimeConfig.LastCompletedTimeline.Eras;
        // The index counts from 0 and already belongs to the new timeline, so it equals the number
        // of the completed one: index 1 gives "Timeline 1 Completed", then "Timeline 2 Started".
        SetTimelineUnlockText(LevelData.Current.timelineIndex, "Completed");
        _currentTimelineElementList.Active = false;
        _pastTimelineElementList.LocalScale = Vector3.One;
        _pastTimelineElementList.Active = true;
        // The last index as current leaves no era above it, so the whole row appears unlocked.
        _pastTimelineElementList.Setup(pastEras.Count - 1, pastEras);
        _pastTimelineElementList.InitStatic();
        Celebrate();
        yield return Wait.Seconds(1);

        UnclaimedRewards.GrantAll();
        _timelineScaleTween = _pastTimelineElementList.ScaleTo(0, RowSeconds).Ease(Ease.InBack).OnComplete(() => _pastTimelineElementList.Active = false);
        // Outlasts the 0.8 s shrink by 0.2 s, so the old row is gone before the new one appears.
        yield return Wait.Seconds(1);

        SetTimelineUnlockText(LevelData.Current.timelineIndex + 1, "Started");
        _currentTimelineElementList.Active = true;
        _currentTimelineElementList.Setup(LevelData.Current.eraIndex, GameplayRuntimeConfig.CurrentTimeline.Eras);
        _currentTimelineElementList.InitStatic();
        _timelineScaleTween = _currentTimelineElementList.ScaleTo(1, RowSeconds).From(0).Ease(Ease.OutBack);
        // Shorter than the 0.8 s growth, so the rewards appear while the row is still growing.
        yield return Wait.Seconds(0.2f);
    }

    private void SetTimelineUnlockText(int number, string context)
    {
        _title.Text = $"Timeline {number} {context}";
        _title.ScaleTo(1, 0.35f).From(0.4f).Ease(Ease.OutBack.Overshoot(2.4f));
    }
}
