using System.Numerics;
using Engine;
using Game.Data;
using Game.Screens;
using Game.Ui;

namespace Game.Pass.Screens;

[HomeWidget(HomeArea.Left, order: 1)]
public sealed class QuestsHomeButton : TimelinePassHomeButton
{
    private const float SlideSeconds = 0.5f;

    private readonly Kit.Tag _questCompletedFeedbackIndicator = new(UIColor.Green, "Done!", 36)
    {
        Position = new(-52), // over the button's middle, because a hard era shows its levels beside it
        LocalScale = Vector3.Zero,
        HitTest = HitTestMode.None,
    };

    private Sequence _feedback;

    public QuestsHomeButton()
        : base("quest") => Dot.Add(_questCompletedFeedbackIndicator);

    protected override bool HasNotification => Pass.QuestManager.IsAnyQuestClaimable;

    protected override TabBase GetTab(TimelinePassPopup popup) => popup.QuestsTab;

    protected override void OnNotificationShown()
    {
        _feedback.Complete();
        _feedback = Sequence.Of(this)
            .Interval(SlideSeconds)
            .Append(_questCompletedFeedbackIndicator.ScaleTo(1, SlideSeconds).Ease(Ease.OutBack))
            .Interval(1)
            .Append(_questCompletedFeedbackIndicator.ScaleTo(0, SlideSeconds).Ease(Ease.InBack));
    }
}
