using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>The season pass screen: countdown, experience and the premium button over the rewards and quests tabs.</summary>
[Popup(PopupType.TimelinePass)]
public sealed class TimelinePassPopup : Popup
{
    private static readonly HostEvent<Action> _closed = new();

    private readonly TimelinePassExperienceBar _experienceBar = new();
    private readonly Element _activatedLabel;
    private readonly FakeCurrencyLabelsContainer _currencyLabelsContainer = new();

    public TimelinePassPopup()
        : base("SEASON PASS", UIColor.Purple, 1010, 1700)
    {
        CanvasOrder = 25;
        Window.Body.Add(new PassCountdownLabel(42).At(84, 10, 500, 88)).Show("SEASON ENDS IN\n", static () => Pass.EndTime);
        Window.Body.Add(_experienceBar.At(0, 94, 584, 120));
        ActivateIAPButton = new Kit.Button(UIColor.Orange, $"{"crown".SpriteName()} PREMIUM", 46) { Caption = "ACTIVATE", Children = { new Kit.Shine() } };
        ActivateIAPButton.Clicked += static () => TimelinePassIAPPopup.Open("in_pass");
        Window.Body.Add(ActivateIAPButton.At(610, 42, 320, 148));
        _activatedLabel = Window.Body.Add(new Kit.Panel("row_gold").At(610, 42, 320, 148));
        _activatedLabel.Add(new Kit.Icon("crown", 76).CenterAt(160, 48));
        _activatedLabel.Add(new Kit.Text("ACTIVATED", 42) { TextStyle = Kit.GoldTextStyle }.CenterAt(160, 106, 280, 52));
        Window.Body.Add(new Element { Children = [TabController] }.Inset(-12, 212, -12, 0));
        Add(_experienceBar.Particles);
        Add(_currencyLabelsContainer);
    }

    /// <summary>Raised when the popup closes; static, so that listening doesn't build the popup.</summary>
    public static event Action OnClosed { add => _closed.Add(value); remove => _closed.Remove(value); }

    public static TimelinePassPopup Current => (TimelinePassPopup)UIManager.Instance.PopupController.GetPopupByType(PopupType.TimelinePass)!;

    public TabController TabController { get; } = new();

    public PassTab PassTab { get; } = new();

    public QuestsTab QuestsTab { get; } = new();

    public Kit.Button ActivateIAPButton { get; }

    private static TimelinePassManager Pass => TimelinePassManager.Instance;

    public override void Setup()
    {
        base.Setup();
        TabController.Setup([PassTab, QuestsTab]);
        _currencyLabelsContainer.Setup([]);
        Pass.OnExperienceChanged += OnExperienceChanged;
        Pass.OnPremiumActivate += _ => UpdateView();
        Pass.OnSeasonStarted += _experienceBar.SetView;
        Pass.OnSeasonStarted += UpdateView;
    }

    /// <summary>Does nothing while the pass is locked.</summary>
    public override void Init()
    {
        if (Pass.IsTimelinePassActive)
        {
            base.Init();
            TabController.Init();
            TabController.OnPanelFocused();
            _experienceBar.SetView();
            _currencyLabelsContainer.Init();
            UpdateView();
        }
    }

    public override void Exit()
    {
        _experienceBar.StopExperienceGainSequence();
        base.Exit();
        TabController.Exit();
        _currencyLabelsContainer.Exit();
        _closed.Listeners?.Invoke();
    }

    private void OnExperienceChanged(Element? sourceRect)
    {
        if (IsInitialized)
        {
            _experienceBar.UpdateExperience(sourceRect);
            UpdateView();
        }
    }

    private void UpdateIAPButtonView()
    {
        ActivateIAPButton.Active = !Pass.IsPremiumUser;
        _activatedLabel.Active = Pass.IsPremiumUser;
    }

    private void UpdateView()
    {
        UpdateIAPButtonView();
        if (IsInitialized)
        {
            PassTab.UpdateView();
            QuestsTab.UpdateView();
        }
    }
}
