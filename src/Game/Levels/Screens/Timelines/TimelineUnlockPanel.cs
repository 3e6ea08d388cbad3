using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Shown when a timeline is completed: first how its last run went, then its row of eras shrinks away and the next one grows.</summary>
[UIScreen(ScreenLayer.Panels, State.TimelineUnlock)]
public sealed class TimelineUnlockPanel : UnlockPanel
{
    private const float RowSeconds = 0.8f;

    private readonly TimelineElementList _pastTimelineElementList = new();
    private readonly TimelineElementList _currentTimelineElementList = new();
    private readonly Kit.Text _subtitle = new(size: 52) { Color = Kit.PaleBlue, Position = new(0, 460), Size = new(900, 76) };
    private Tween _timelineScaleTween;

    public TimelineUnlockPanel()
        : base(CompletedStage.Timeline, "coins and upgrades")
    {
        Cards.Add(new Element { Children = [_pastTimelineElementList, _currentTimelineElementList] });
        Add(_subtitle);
    }

    public override void Exit()
    {
        _timelineScaleTween.Complete();
        base.Exit();
    }

    protected override IEnumerator<Wait> PresentEra()
    {
        var pastEras = RuntimeConfig.LastCompletedTimeline.GetEraSpritesData();
        SetTimelineUnlockText(LevelData.Current.timelineIndex, "Completed");
        _subtitle.Text = $"All {pastEras.Count} eras conquered!";
        _currentTimelineElementList.ToggleVisibility(false);
        _pastTimelineElementList.LocalScale = Vector3.One;
        _pastTimelineElementList.ToggleVisibility(true);
        _pastTimelineElementList.Setup(pastEras.Count - 1, pastEras);
        _pastTimelineElementList.InitStatic(isCompleted: true);
        Celebrate(AudioTypes.BattleWin);
        yield return Pause(1);
        yield return WaitForContinue();

        UnclaimedRewards.Pay();
        _timelineScaleTween = _pastTimelineElementList.ScaleTo(0, RowSeconds).Ease(Ease.InBack).OnComplete(() => _pastTimelineElementList.ToggleVisibility(false));
        yield return Pause(1);

        _timelineScaleTween.Complete();
        SetTimelineUnlockText(LevelData.Current.timelineIndex + 1, "Started");
        _subtitle.Text = "A new journey begins";
        _currentTimelineElementList.ToggleVisibility(true);
        _currentTimelineElementList.Setup(LevelData.Current.eraIndex, TimelineShowcaseContainer.GetAllTimelineSprites(RuntimeConfig));
        _currentTimelineElementList.InitStatic();
        _timelineScaleTween = _currentTimelineElementList.ScaleTo(1, RowSeconds).From(0).Ease(Ease.OutBack);
        Celebrate(AudioTypes.CardUpgrade);
        yield return Pause(0.2f);
    }

    private void SetTimelineUnlockText(int number, string context) => ShowTitle($"Timeline {number} {context}");
}
