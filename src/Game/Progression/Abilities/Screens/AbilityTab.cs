using Engine;
using Game.Core;
using Game.Data;
using Game.Screens;
using Game.Tutorials;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>All abilities, above the buttons that level random ones.</summary>
[PanelTab(NavigationState.Cards, 1)]
public sealed class AbilityTab() : PanelTabBase("ABILITIES")
{
    private const int Columns = 3;

    /// <summary>The first row of abilities that belong to the second timeline. Each later row belongs to the next timeline.</summary>
    private const int FirstLaterRow = 2;

    private readonly List<AbilityConfig> _unannounced = [];
    private readonly List<Kit.Tag> _banners = [];
    private PlayerStatsPanel? _playerStatsPanel;
    private Kit.CardGrid<AbilityUIElement> _grid = null!;
    private List<AbilityConfig> _upgraded = [];
    private bool _isNextPurchaseFree;

    /// <summary>Null until the tab is first shown.</summary>
    public PurchaseButtons? PurchaseButtons { get; private set; }

    public AbilityUpgradePanel UpgradePanel => GetDialog<AbilityUpgradePanel>();

    public override bool IsFeatureActive => AbilityManager.UseAbility;

    public override ReadOnlySpan<CurrencyType> MainCurrenciesToDisplay => [CurrencyType.Diamond];

    protected override bool ShowsIndicator => !IsLocked && CurrencyType.Diamond.CanPay(Manager.Config.AbilityPrice);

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
        _grid = new(Columns, new(Kit.Card.Width, Kit.Card.Height), CreateCard, static (card, index) => card.Init(Abilities[index], Manager.GetAbilityData(Abilities[index])));
        for (int row = FirstLaterRow; row * Columns < Abilities.Count; row++)
        {
            _banners.Add(_grid.Content.Add(new Kit.Tag(UIColor.Red, $"TIMELINE {row - FirstLaterRow + 2}", 44)
            {
                Anchor = Anchor.Top,
                Position = new(0, -_grid.Padding - row * (Kit.Card.Height + _grid.Spacing)),
            }));
        }

        _playerStatsPanel = new(StatSourceFlag.Ability) { Anchor = Anchor.Bottom, Position = new(0, PurchaseButtons.Height + 24) };
        _playerStatsPanel.StatsButton.Clicked += () => GetDialog<AbilitiesInfoDialog>().Init();
        Content.AddChildren(
            _grid.Inset(0, 0, 0, PurchaseButtons.Height + _playerStatsPanel.Size.Y + 32),
            _playerStatsPanel,
            PurchaseButtons = new PurchaseButtons("UPGRADE", "UPGRADE x10", Purchase));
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
        SetBannerViews();
        Refresh();
        if (IsShown && _unannounced.Count > 0 && TutorialManager.Instance.ActiveTutorial == null)
        {
            GetDialog<AbilityUnlockPanel>().Init([.. _unannounced]);
            _unannounced.Clear();
        }
    }

    private void SetBannerViews()
    {
        foreach (var (index, banner) in _banners.Index())
        {
            banner.Active = index >= LevelData.Current.timelineIndex;
            banner.SiblingIndex = int.MaxValue; // over the cards
        }
    }

    private void Refresh()
    {
        var config = Manager.Config;
        RefreshIndicator();
        if (PurchaseButtons is { } buttons)
        {
            buttons.SetPrices((CurrencyType.Diamond, _isNextPurchaseFree ? 0 : config.AbilityPrice), (CurrencyType.Diamond, config.AbilityBundlePrice));
            buttons.PurchaseButton.Interactable = buttons.PurchaseBundleButton.Interactable = Manager.CanDraw;
        }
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
