using Engine;
using Game.Core;
using Game.Data;
using Game.Levels.Screens;
using Game.Tutorials;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>All abilities, above the buttons that level random ones.</summary>
[PanelTab(NavigationState.Cards, 1)]
public sealed class AbilityTab() : PanelTabBase("ABILITIES")
{
    private readonly List<AbilityConfig> _unannounced = [];
    private readonly Kit.Text _unlockedCount = new(size: 44) { Align = Anchor.Left };
    private PlayerStatsPanel? _playerStatsPanel;
    private Kit.CardGrid<AbilityUIElement> _grid = null!;
    private List<AbilityConfig> _upgraded = [];
    private bool _isNextPurchaseFree;

    /// <summary>Null until the tab is first shown.</summary>
    public PurchaseButtons? PurchaseButtons { get; private set; }

    public AbilityUpgradePanel UpgradePanel => GetDialog<AbilityUpgradePanel>();

    public override bool IsFeatureActive => AbilityManager.UseAbility;

    public override ReadOnlySpan<CurrencyType> MainCurrenciesToDisplay => [CurrencyType.Diamond];

    private static AbilityManager Manager => AbilityManager.Instance;

    private static List<AbilityConfig> Abilities => Manager.Config.AbilityConfigs;

    public override void Setup(TabButton tabButton, SlidingPanelBase panel)
    {
        base.Setup(tabButton, panel as CardsPanel ?? throw new ArgumentException("Invalid tab panel type for AbilityTab", nameof(panel)));
        WatchCurrencies(Refresh, CurrencyType.Diamond);
        Manager.OnAbilitiesUnlocked += _unannounced.AddRange;
    }

    public override void Init()
    {
        base.Init();
        Refresh();
    }

    /// <summary>For the tutorial: the next single purchase levels the first ability without charge.</summary>
    public void SetPurchaseButtonFree()
    {
        Manager.UnlockAbility(Abilities[0]);
        DataManager.Instance.Save();
        _isNextPurchaseFree = true;
        Refresh();
    }

    protected override void Build()
    {
        _grid = new(3, new(Kit.Card.Width, Kit.Card.Height), CreateCard, static (card, index) => card.Init(Abilities[index], Manager.GetAbilityData(Abilities[index])));
        Content.AddChildren(new Kit.Icon("star", 64).CenterAt(70, 46), _unlockedCount.At(120, 14, 600, 64));
        _playerStatsPanel = new(StatSourceFlag.Ability) { Anchor = Anchor.Bottom, Position = new(0, PurchaseButtons.Height + 24) };
        _playerStatsPanel.StatsButton.Clicked += () => GetDialog<AbilitiesInfoDialog>().Init();
        Content.AddChildren(
            _grid.Inset(0, 90, 0, PurchaseButtons.Height + _playerStatsPanel.Size.Y + 32),
            _playerStatsPanel,
            PurchaseButtons = new PurchaseButtons("UPGRADE", "UPGRADE x10", Manager.Config.AbilityPrice, Manager.Config.AbilityBundlePrice, Purchase));
    }

    protected override void OnShown()
    {
        CheckMissionsAndInitView();
        _grid.Reveal(0);
        _playerStatsPanel!.Init();
    }

    protected override void OnHidden() => _playerStatsPanel?.Exit();

    private void CheckMissionsAndInitView()
    {
        MissionManager.Instance.SetAllMissionsProgression();
        _grid.Show(Abilities.Count);
        _unlockedCount.Text = $"{Manager.GetUnlockedAbilities().Count}/{Abilities.Count}";
        Refresh();
        if (IsShown && _unannounced.Count > 0 && TutorialManager.Instance.ActiveTutorial == null)
        {
            GetDialog<AbilityUnlockPanel>().Init([.. _unannounced]);
            _unannounced.Clear();
        }
    }

    private void Refresh()
    {
        var config = Manager.Config;
        SetIndicator((_isNextPurchaseFree || _unannounced.Count > 0) && !IsLocked);
        PurchaseButtons?.SetPrices((CurrencyType.Diamond, _isNextPurchaseFree ? 0 : config.AbilityPrice), (CurrencyType.Diamond, config.AbilityBundlePrice));
    }

    private AbilityUIElement CreateCard()
    {
        var card = new AbilityUIElement();
        card.Clicked += () => GetDialog<AbilityInspectDialog>().Init(card.Ability!, Manager.GetAbilityData(card.Ability!));
        return card;
    }

    private void Purchase(int amount)
    {
        var upgraded = _isNextPurchaseFree && amount == 1 ? Manager.PurchaseAbility(Abilities[0]) : Manager.PurchaseWithDiamonds(amount);
        _isNextPurchaseFree = false;
        if (upgraded.Count == 0)
        {
            UIManager.Instance.NotificationBoxController.DisplayNotification("Complete a mission to unlock an ability first!", PurchaseButtons!);
            return;
        }

        _upgraded = upgraded;
        UpgradePanel.OnExit -= ShowUpgraded; // it may have been opened before
        UpgradePanel.OnExit += ShowUpgraded;
        UpgradePanel.Init(upgraded);
    }

    private void ShowUpgraded()
    {
        CheckMissionsAndInitView();
        _grid.Cells.FindAll(card => _upgraded.Contains(card.Ability!)).ForEach(static card => card.PlayScaleUpTween());
        _playerStatsPanel!.UpdateStats();
    }
}
