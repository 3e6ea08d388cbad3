using Game.Data;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>Announces a new season and leads to the pass.</summary>
[Popup(PopupType.TimelinePassSeasonStart)]
public sealed class TimelinePassSeasonStartPopup : Popup
{
    public TimelinePassSeasonStartPopup()
        : base("NEW SEASON!", UIColor.Purple, 900, 1060)
    {
        var showcase = Window.Body.Add(new Kit.Showcase(820, 520, UIColor.Purple).At(0, 28, 820, 520));
        showcase.Add(new Kit.Icon("pass", 300) { Components = [new ScaleUpAndDown()] }.CenterAt(410, 220));
        showcase.Add(new Kit.Sparkles(700, 420));
        showcase.Add(new PassCountdownLabel(56).CenterAt(410, 440, 740, 70)).Show("SEASON ENDS IN  ", static () => TimelinePassManager.Instance.EndTime);
        Window.Body.Add(new Kit.Paragraph("Complete quests to level up your pass and earn new rewards.", 42).At(20, 570, 780, 130));
        Window.Body.Add(GoButton.CenterAt(410, 800, 520, 152)).Clicked += OnGoClick;
    }

    public Kit.Button GoButton { get; } = new(UIColor.Green, "GO", 72) { Children = { new Kit.Shine() } };

    private void OnGoClick()
    {
        UIManager.Instance.PopupController.TriggerPopupByType(PopupType.TimelinePass);
        Exit();
    }
}
