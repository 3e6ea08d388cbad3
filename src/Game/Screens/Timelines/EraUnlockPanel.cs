/*
 * Supplies the era step of the unlock sequence: the list is set up for the current timeline, then
 * animated from the last completed era while the celebration plays.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Ui;

namespace Game.Screens;

/// <summary>Shown when a new era is unlocked: the row of eras scrolls to the new card.</summary>
[UIScreen(ScreenLayer.Panels, State.EraUnlock)]
public class EraUnlockPanel : UnlockPanel
{
    private const float EraUnlockAnimationDuration = 1;

    private readonly TimelineElementList _timelineElementList = new();
    private Tween _eraUnlockTween;

    public EraUnlockPanel()
        : base(CompletedStage.Era) => Cards.Add(_timelineElementList);

    public override void Exit()
    {
        // Jumps to the tween's end state, so leaving early does not stop the list halfway.
        _eraUnlockTween.Complete();
        base.Exit();
    }

    protected override IEnumerator<Wait> PresentEra()
    {
        _timelineElementList.Setup(LevelData.Current.eraIndex, GameplayRuntimeConfig.CurrentTimeline.Eras);
        _eraUnlockTween = _timelineElementList.InitAnimated(GameplayRuntimeConfig.LastCompletedEra, EraUnlockAnimationDuration);
        Celebrate();
        // Outlasts the one-second scroll by 0.2 seconds before the sequence goes on.
        yield return Wait.Seconds(EraUnlockAnimationDuration + 0.2f);
    }
}
