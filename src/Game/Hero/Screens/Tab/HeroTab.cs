/*
 * Picks one controller in Setup and forwards building, showing, hiding and the dot rules to it.
 * Controller is null until Setup has run, and a locked tab shows no dot whatever the controller
 * says.
 */
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Hosts the hero screen of the item generation that the remote switch selects.</summary>
[PanelTab(NavigationState.Hero, 0)]
public sealed class HeroTab() : PanelTabBase("HERO")
{
    public BaseHeroTabController Controller { get; private set; } = null!;

    public override ReadOnlySpan<CurrencyType> MainCurrenciesToDisplay => [CurrencyType.Diamond];

    public override bool ShouldEnablePanelIndicator => !IsLocked && Controller.ShouldEnablePanelIndicator();

    /// <summary>
    /// Unlike the panel's dot, this one also goes out while the tab is focused.
    /// </summary>
    protected override bool ShowsIndicator => !IsFocused && !IsLocked && Controller.ShouldEnableIndicator();

    public override void Setup(TabButton tabButton, SlidingPanelBase panel)
    {
        // Assigned before base.Setup, so that the members which read Controller already work for
        // whatever the base does.
        Controller = Content.Add<BaseHeroTabController>(HeroManager.Instance.UseItemSets ? new HeroTabV2Controller(this) : new DefaultHeroTabController(this));
        base.Setup(tabButton, panel);
        Controller.SubscribeEvents();
        HeroChestOpeningPanel.ListenToChests();
        // A currency change only marks the controller stale, so several in one frame cost one
        // refresh.
        WatchCurrencies(Controller.Invalidate, CurrencyType.CommonKey, CurrencyType.RareKey, CurrencyType.Diamond);
    }

    protected override void Build() => Controller.Build();

    protected override void OnShown() => Controller.OnTabFocus();

    protected override void OnHidden()
    {
        DialogLocator.ForEach(static dialog => dialog.Exit());
        Controller.OnTabUnfocus();
    }
}
