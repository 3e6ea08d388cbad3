using Game.Data;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>Announces a new season and leads to the pass.</summary>
[Popup(PopupType.TimelinePassSeasonStart)]
public sealed class TimelinePassSeasonStartPopup : Popup
{
    public TimelinePassSeasonStartPopup()
        : base("NEW SEASON!", UIColor.Purple, 900, 860)
    {
        var showcase = Window.Body.Add(new Kit.Showcase(820, 480, UIColor.Purple).At(0, 28, 820, 480));
        showcase.Add(new Kit.Icon("pass", 340) { Components = [new ScaleUpAndDown()] }.CenterAt(410, 240));
        showcase.Add(new Kit.Sparkles(700, 420));
        Window.Body.Add(GoButton.CenterAt(410, 616, 520, 152)).Clicked += OnGoClick;
    }

    public Kit.Button GoButton { get; } = new(UIColor.Green, "GO", 72) { Children = { new Kit.Shine() } };

    private void OnGoClick()
    {
        UIManager.Instance.PopupController.TriggerPopupByType(PopupType.TimelinePass);
        Exit();
    }
}
