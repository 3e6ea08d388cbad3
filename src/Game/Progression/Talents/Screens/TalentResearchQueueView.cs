/*
 * Displays one research queue by switching between three overlaid state views. RefreshView reads
 * the queue and the talent in it anew each time, so the owner has to call it whenever a research
 * or the queue changes. Between those calls the progress bar follows the running research by
 * itself. The buttons lead to the tab's dialogs.
 */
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
    private readonly Kit.Text _talentNameLabel = new(size: 34) { Align = Anchor.Left };
    private readonly ResearchProgressBar _progress = new(34);
    private readonly Kit.NotificationDot _unlockDot = new();
    private readonly Kit.Countdown _secondQueueLeftTime = new("Second queue is active for <color=#B6FF6A>", 31);

    public TalentResearchQueueView(ResearchQueue queue)
        : base("panel_dark")
    {
        _queue = queue;
        _researchActiveView = AddState(
            _talentView.CenterAt(96, 108),
            _talentNameLabel.At(184, 12, 304, 82),
            _progress.At(182, 96, 306, 48),
            new Kit.Button(UIColor.Green, "SPEED UP", 36) { OnClick = OnSpeedUpButtonClicked }.At(182, 148, 306, 72));
        _researchInactiveView = AddState(
            new Kit.Panel("slot") { Children = [new Kit.Icon("talent", 96) { Alpha = 0.6f }] }.CenterAt(255, 116, 140, 140));
        _queueLockedView = AddState(
            new Kit.Icon("lock", 116).CenterAt(96, 116),
            new Kit.Button(UIColor.Orange, "UNLOCK", 46) { OnClick = OnUnlockSecondQueueButtonClicked, Children = { _unlockDot } }.At(182, 66, 306, 100));
        Add(_secondQueueLeftTime.At(0, 238, 510, 40));
    }

    /// <summary>
    /// Looked up on each access, because the research in the queue can change; null while the queue
    /// is empty or its talent can't be found.
    /// </summary>
    private Talent? Talent => _queue.Research is { } research ? TalentManager.Instance.GetTalent(research.TalentKey) : null;

    public void RefreshView()
    {
        var talent = Talent;
        _queueLockedView.Active = !_queue.IsActive;
        _researchActiveView.Active = talent != null;
        _researchInactiveView.Active = _queue.IsActive && talent == null;
        // The line below the panel belongs to the second queue while it is open; other queues keep
        // it hidden.
        _secondQueueLeftTime.Active = _queue is { IsPremium: true, IsActive: true };
        _secondQueueLeftTime.CountTo(TalentManager.Instance.ResearchController.SecondQueueEndTime);
        if (talent != null)
        {
            _talentView.Init(talent);
            // Names the level being researched: a talent at level 2 shows "Level 3".
            _talentNameLabel.Text = $"{talent.Config.TalentName}\nLevel {talent.Level + 1}";
            _progress.Show(talent);
        }
    }

    private Element AddState(params Element[] views) => Add(new Element { Anchor = Anchor.Fill, Children = [.. views] });

    private void OnUnlockSecondQueueButtonClicked()
    {
        // The dot has done its work after the first tap, and RefreshView doesn't bring it back.
        _unlockDot.Active = false;
        TalentsTab.Current.GetDialog<SecondResearchQueueIAPDialog>().Init();
    }

    private void OnSpeedUpButtonClicked()
    {
        // The research may have ended since the last refresh, in which case the tap does nothing.
        if (Talent is { } talent)
        {
            // Opens the talent's own dialog, where the video and the speed-up choices are offered
            // together.
            TalentsTab.Current.ShowTalentInspectDialog(talent);
        }
    }
}
