/*
 * Shows one talent in one of several states: waiting to be started, locked behind requirements,
 * being researched, or at its maximum level. Init stores the talent and RefreshView derives the
 * state from the manager, then switches the shared footer area between start button, requirement
 * rows and speed-up buttons. Research events refresh an open dialog, so a successful start changes
 * the view without further calls. Starting goes through the manager, whose failure reason decides
 * which follow-up dialog opens.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>A talent's bonus and next level, with what it still requires, the start button, or the ways to hurry its research.</summary>
public sealed class TalentInspectDialog : DialogBase
{
    /// <summary>
    /// The start button, the requirement rows and the speed-up buttons share this place, so
    /// RefreshView must keep them from showing together.
    /// </summary>
    private const float FooterTop = 650, FooterHeight = 176;

    private readonly Kit.Showcase _showcase = new(800, 330);
    private readonly TalentView _talentView = new(230);
    private readonly Kit.Text _effectLabel = new(size: 50);
    private readonly Kit.Paragraph _timerLabel = new(size: 46);
    private readonly ResearchProgressBar _progress = new(42);
    private readonly SkipResearchRWAdButton _skipWithRwButton = new();
    private readonly TalentPrerequisiteInfoView[] _prerequisiteViews = [new(), new()];
    private readonly Element _researchingView;
    private Talent _talent = null!;

    public TalentInspectDialog()
        : base("", UIColor.Blue, 880, 1110)
    {
        // A refused tap runs the same handler, so that TryStartResearch names the reason and the
        // matching dialog opens.
        StartResearchButton = new(UIColor.Green, "START", 60) { Confirmed = OnStartResearchButtonClicked, Refused = _ => OnStartResearchButtonClicked() };
        _showcase.Add(_talentView).Position = new(0, 14);
        Window.Body.AddChildren(
            _showcase.At(0, 24, 800, 330),
            new Kit.Panel("row_dark") { Children = [_effectLabel.Inset(24, 12, 24, 18)] }.At(0, 370, 800, 170),
            _timerLabel.CenterAt(400, 594, 800, 70),
            StartResearchButton.At(130, FooterTop, 540, FooterHeight),
            _prerequisiteViews[0].At(0, FooterTop, 800, 112),
            _prerequisiteViews[1].At(0, FooterTop + 120, 800, 112),
            _researchingView = new Element
            {
                Anchor = Anchor.Fill,
                Children =
                [
                    _progress.At(0, 560, 800, 76),
                    _skipWithRwButton.At(0, FooterTop, 390, FooterHeight),
                    new Kit.Button(UIColor.Green, "SPEED UP", 56) { OnClick = () => TalentsTab.Current.OpenSpeedUpDialog(_talent) }.At(410, FooterTop, 390, FooterHeight),
                ],
            });
    }

    public Kit.CostButton StartResearchButton { get; }

    private static TalentManager Manager => TalentManager.Instance;

    public override void Setup()
    {
        Manager.ResearchController.OnResearchStarted += OnResearchChanged;
        Manager.ResearchController.OnResearchCompleted += OnResearchChanged;
    }

    public void Init(Talent talent)
    {
        _talent = talent;
        Init();
        RefreshView();
    }

    private void OnResearchChanged(Research research)
    {
        // The finished or started research isn't compared with the shown talent, because another
        // talent's completion can also unlock this one.
        if (IsEnabled)
        {
            RefreshView();
        }
    }

    private void RefreshView()
    {
        var config = _talent.Config;
        bool isRunning = Manager.IsTalentResearchActive(_talent);
        bool isMax = _talent.HasReachedMaxLevel;
        // Neither running nor finished: the one state in which a start button or requirements make
        // sense.
        bool isWaiting = !isRunning && !isMax;
        bool isUnlocked = Manager.IsAllTalentPrerequisitesCompleted(_talent);
        Window.Title.Text = config.TalentName.ToUpperInvariant();
        _effectLabel.Text = GetEffectText();
        // Maximum level outranks special, so a completed special talent is orange, not purple.
        Window.ColorVariant = isMax ? UIColor.Orange : config.IsSpecialTalent ? UIColor.Purple : UIColor.Blue;
        _talentView.Init(_talent);
        _researchingView.Active = isRunning;
        _timerLabel.Active = isWaiting;
        StartResearchButton.Active = isWaiting && isUnlocked;
        _timerLabel.Text = $"{"TimeIcon_Emoji".SpriteName()} {BonusText.FormatSeconds(_talent.NextLevel.ResearchTimeInSeconds)}";
        StartResearchButton.SetCost(Manager.GetPrice(_talent));
        // A finished talent needs no footer and gets 550. Otherwise the body is 650 + 176 = 826
        // with buttons, or 650 + 232 = 882 with requirements, whose second row starts at 120 and
        // is 112 high.
        Window.BodyHeight = isMax ? FooterTop - 100 : FooterTop + (isUnlocked ? FooterHeight : 232);
        foreach (var (index, view) in _prerequisiteViews.Index())
        {
            // Null hides the row. It is passed unless the talent is locked and waiting, and also
            // when the list has no requirement at this index.
            view.Init(isWaiting && !isUnlocked ? config.TalentUnlockPrerequisites.ElementAtOrDefault(index) : null);
        }

        // The bar and the video button are set up for this talent after their parent view has been
        // switched on.
        if (isRunning)
        {
            _progress.Show(_talent);
            _skipWithRwButton.Init(_talent);
        }
    }

    private string GetEffectText()
    {
        var stat = _talent.Config.StatType;
        // At the maximum level there is no upgrade to announce, so the text ends with the current
        // bonus.
        string next = _talent.HasReachedMaxLevel ? "" : BonusText.GetUpgradeValueString(BonusText.FormatUpgradeValue(_talent.NextLevel.EffectValue, stat));
        return $"{BonusText.GetStatString(stat)}\n{BonusText.FormatUpgradeValue(_talent.Bonus, stat)}{next}";
    }

    private void OnStartResearchButtonClicked()
    {
        // Reasons without a case open nothing, and the dialog stays as it is.
        switch (Manager.TryStartResearch(_talent))
        {
            case TalentResearchFailureReason.None:
                AudioManager.Instance.PlayAudio(AudioTypes.TimeMachineUpgrade);
                break;
            case TalentResearchFailureReason.LockedSecondResearchQueue:
                TalentsTab.Current.GetDialog<SecondResearchQueueIAPDialog>().Init();
                break;
            case TalentResearchFailureReason.InsufficientFunds:
                TalentsTab.Current.GetDialog<NotEnoughTalentTicketDialog>().Init();
                break;
        }

        // Reports the tap whatever the outcome, so refused attempts count too.
        TalentAnalytics.UpgradeTapped(_talent.Key);
    }
}
