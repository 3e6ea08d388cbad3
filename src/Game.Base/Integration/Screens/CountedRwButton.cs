using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Integration.Screens;

/// <summary>A rewarded ad button with a badge showing the uses left today.</summary>
public abstract class CountedRwButton : RWAdButton
{
    private readonly Kit.Tag _dailyRwCountText;

    protected CountedRwButton(RWAdSource? rwAdSource, float size = 46)
        : base(rwAdSource, size) =>
        Add(_dailyRwCountText = new Kit.Tag(UIColor.Orange, "", 28) { Anchor = Anchor.TopRight.WithCenterPivot(), Position = new(-34, -4) });

    /// <summary>The badge's text; empty while the badge is hidden.</summary>
    public string CountText => _dailyRwCountText.Active ? _dailyRwCountText.Text : "";

    public override void UpdateView()
    {
        base.UpdateView();
        _dailyRwCountText.Text = DailyCountText;
    }

    protected void SetCountVisible(bool isShown) => _dailyRwCountText.Active = isShown;
}
