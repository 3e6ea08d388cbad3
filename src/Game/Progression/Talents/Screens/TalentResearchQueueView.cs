using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>One research queue: running, empty, or closed with a way to open it.</summary>
public sealed class TalentResearchQueueView : Kit.Panel
{
    private readonly ResearchQueue _queue;
    private readonly Element _researchActiveView, _researchInactiveView, _queueLockedView;
    private readonly TalentView _talentView = new(140);
    private readonly Kit.Text _talentNameLabel = new(size: 30) { Align = Anchor.Left };
    private readonly ResearchProgressBar _progress = new(28);
    private readonly Kit.Countdown _secondQueueLeftTime = new("Second queue is active for <color=#B6FF6A>", 25);
    private readonly Kit.NotificationDot _unlockIndicator = new(46);

    public TalentResearchQueueView(ResearchQueue queue)
        : base("panel_dark")
    {
        _queue = queue;
        _researchActiveView = AddState(
            _talentView.CenterAt(96, 96),
            _talentNameLabel.At(184, 14, 304, 72),
            _progress.At(182, 86, 306, 42),
            new Kit.Button(UIColor.Green, "SPEED UP", 32) { Clicked = OnSpeedUpButtonClicked }.At(182, 132, 306, 64));
        _researchInactiveView = AddState(
            new Kit.Panel("slot") { Children = [new Kit.Icon("talent", 96) { Alpha = 0.6f }] }.CenterAt(96, 104, 140, 140),
            new Kit.Text("Ready to research", 36).At(182, 56, 306, 48),
            new Kit.Text("Pick a talent below", 28) { Color = Kit.PaleBlue }.At(182, 106, 306, 40));
        _queueLockedView = AddState(
            new Kit.Icon("lock", 116).CenterAt(96, 104),
            new Kit.Text("Second queue", 38).At(182, 24, 306, 48),
            new Kit.Text("Two talents at once", 27) { Color = Kit.PaleBlue }.At(182, 72, 306, 36),
            new Kit.Button(UIColor.Orange, "UNLOCK", 38) { Clicked = OnUnlockSecondQueueButtonClicked, Children = { _unlockIndicator } }.At(182, 116, 306, 78));
        Add(_secondQueueLeftTime.At(10, 206, 490, 34));
    }

    private Talent? Talent => _queue.Research is { } research ? TalentManager.Instance.GetTalent(research.TalentKey) : null;

    public void RefreshView()
    {
        var talent = Talent;
        (_queueLockedView.Active, _researchActiveView.Active) = (!_queue.IsActive, talent != null);
        _researchInactiveView.Active = _queue.IsActive && talent == null;
        _secondQueueLeftTime.Active = _queue is { IsPremium: true, IsActive: true };
        _secondQueueLeftTime.CountTo(TalentManager.Instance.ResearchController.SecondQueueEndTime);
        if (talent != null)
        {
            _talentView.Init(talent);
            _talentNameLabel.Text = $"{talent.Config.TalentName}\nLevel {talent.Level + 1}";
            _progress.Show(talent);
        }
    }

    private Element AddState(params Element[] views) => Add(new Element { Anchor = Anchor.Fill, Children = [.. views] });

    private void OnSpeedUpButtonClicked()
    {
        if (Talent is { } talent)
        {
            TalentsTab.Current.ShowTalentInspectDialog(talent);
        }
    }

    private void OnUnlockSecondQueueButtonClicked()
    {
        _unlockIndicator.Active = false;
        TalentsTab.Current.GetDialog<SecondResearchQueueIAPDialog>().Init();
    }
}
