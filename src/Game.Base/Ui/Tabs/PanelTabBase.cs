using Game.Data;

namespace Game.Ui;

/// <summary>A tab of a sliding panel, which fills the panel's header. Register a subclass with <see cref="PanelTabAttribute"/>.</summary>
public abstract class PanelTabBase(string name, BaseNavigationPanelLockController? lockController = null) : TabBase(name, lockController)
{
    public SlidingPanelBase Panel { get; private set; } = null!;

    /// <summary>False to leave the tab out, because its feature is switched off.</summary>
    public virtual bool IsFeatureActive => true;

    /// <summary>The feature that the tab shows: the one that locks it, or else the panel's own.</summary>
    public NavigationState Feature => (LockController as NavigationPanelLockController)?.NavigationState ?? Panel.NavigationState;

    public override bool IsLocked => base.IsLocked || Panel.IsLocked;

    /// <summary>True to light the dot of the panel's bar button. After a change, an override calls <see cref="RefreshIndicator"/>.</summary>
    public virtual bool ShouldEnablePanelIndicator => IsIndicatorOn;

    public virtual void Setup(TabButton tabButton, SlidingPanelBase panel)
    {
        Panel = panel;
        Setup(tabButton);
    }

    public sealed override void Setup(TabButton tabButton)
    {
        if (Panel == null)
        {
            throw new InvalidOperationException($"The panel is null for {Name}, cannot setup properly!");
        }

        base.Setup(tabButton);
        tabButton.IndicatorChanged += RefreshPanelIndicator;
    }

    public override void OnTabFocus()
    {
        InitHeaderLabel();
        base.OnTabFocus();
    }

    public override void OnTabUnfocus()
    {
        base.OnTabUnfocus();

        // A panel that is sliding out keeps its header until it has left the screen.
        if (Panel.IsFocused)
        {
            ExitHeaderLabel();
        }
    }

    public sealed override void RefreshIndicator()
    {
        base.RefreshIndicator();
        RefreshPanelIndicator();
    }

    /// <summary>Makes this the current tab of its panel.</summary>
    public void Select() => ((TabbedPanel)Panel).TabController.ChangeTab(this);

    /// <summary>Calls an action whenever one of the balances changes. Subscribe once, in <c>Setup</c>.</summary>
    protected static void WatchCurrencies(Action changed, params ReadOnlySpan<CurrencyType> currencies)
    {
        foreach (var currency in currencies)
        {
            CurrencyManager.Instance.Currencies[currency].OnCurrencyChanged += _ => changed();
        }
    }

    protected virtual void InitHeaderLabel() => Panel.HeaderLabel.Init(Name, MainCurrenciesToDisplay, FeatureCurrenciesToDisplay);

    protected virtual void ExitHeaderLabel() => Panel.HeaderLabel.ClearAllCurrencyLabels();

    private void RefreshPanelIndicator() => (Panel as TabbedPanel)?.RefreshIndicator();
}
