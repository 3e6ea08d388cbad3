using Engine;
using Game.Ui;

namespace Game.Pass.Screens;

public sealed class QuestsHeaderCellView : Kit.SectionHeader
{
    public const float Height = 104;

    private readonly PassCountdownLabel _countdown = new(36) { Align = Anchor.Right };

    public QuestsHeaderCellView()
        : base("")
    {
        Size = new(0, Height);
        Add(_countdown.Inset(500, 6, 28, 12));
    }

    /// <param name="countdownCaption">Null to hide the countdown to the next quest day.</param>
    public QuestsHeaderCellView Init(string title, string? countdownCaption)
    {
        Title.Text = title;
        _countdown.Active = countdownCaption != null;
        _countdown.Show(countdownCaption ?? "", static () => TimelinePassManager.Instance.DailyEndTime);
        return this;
    }
}
