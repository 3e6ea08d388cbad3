using Game.Data;

namespace Game.Ui;

/// <summary>A sliding panel that hosts the tabs registered for it with <see cref="PanelTabAttribute"/>.</summary>
public abstract class TabbedPanel : SlidingPanelBase
{
    private readonly string _icon;
    private List<PanelTabBase> _tabs = [];

    protected TabbedPanel(NavigationState navigationState, string name, string icon)
        : base(navigationState, name, icon, new NavigationPanelLockController(navigationState, icon))
    {
        _icon = icon;
        Content.Add(TabController);
    }

    public TabController TabController { get; } = new();

    /// <summary>From left to right, without the tabs whose feature is switched off.</summary>
    public IReadOnlyList<PanelTabBase> Tabs => _tabs;

    /// <summary>The rule for the dot on the bar button.</summary>
    protected virtual bool ShowsIndicator => !IsLocked && _tabs.Exists(static tab => !tab.IsLocked && tab.ShouldEnablePanelIndicator);

    public override void Setup(int panelIndex, Action onButtonClick)
    {
        base.Setup(panelIndex, onButtonClick);
        _tabs = [.. UICatalog.CreateTabs(NavigationState).Where(static tab => tab.IsFeatureActive)];
        TabController.Setup([.. _tabs], this);
    }

    public override void Init()
    {
        base.Init();
        TabController.Init();
        RefreshIndicator();
    }

    public override void Exit()
    {
        base.Exit();
        TabController.Exit();
        RefreshIndicator();
    }

    public void RefreshIndicator() => MenuButton.Dot.Active = ShowsIndicator;

    public override void OnPanelFocus()
    {
        HeaderLabel.Init(Title, [CurrencyType.Diamond], []); // the focused tab replaces this
        base.OnPanelFocus();
    }

    protected override void Build()
    {
        if (Tabs.Count == 0)
        {
            Content.Add(new LockedView(_icon) { Hint = "Not available" });
        }
    }
}
