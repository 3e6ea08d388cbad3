using System.Numerics;
using Game.Data;

namespace Game.Ui;

/// <summary>A sliding panel that hosts the tabs registered for it with <see cref="PanelTabAttribute"/>.</summary>
public abstract class TabbedPanel : SlidingPanelBase
{
    /// <summary>Of the dot's reasons: one for something to do in the tab, one for news.</summary>
    private const int BitsPerTab = 2;

    private readonly string _icon, _teaser;
    private List<PanelTabBase> _tabs = [];

    /// <param name="teaser">One sentence for the lock view.</param>
    protected TabbedPanel(NavigationState navigationState, string name, string icon, string teaser)
        : base(navigationState, name, icon, new NavigationPanelLockController(navigationState, icon, teaser))
    {
        (_icon, _teaser) = (icon, teaser);
        Content.Add(TabController);
    }

    public TabController TabController { get; } = new();

    /// <summary>From left to right, without the tabs whose feature is switched off.</summary>
    public IReadOnlyList<PanelTabBase> Tabs => _tabs;

    public override void Setup(int panelIndex, Action onButtonClick)
    {
        base.Setup(panelIndex, () =>
        {
            SelectNews();
            onButtonClick();
        });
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

    public override void OnPanelFocus()
    {
        HeaderLabel.Init(Title, [CurrencyType.Diamond], []); // the focused tab replaces this
        base.OnPanelFocus();
        RefreshIndicator();
    }

    public override void OnPanelUnfocus()
    {
        base.OnPanelUnfocus();
        RefreshIndicator();
    }

    /// <summary>Updates the bar button's dot from the tabs.</summary>
    public void RefreshIndicator()
    {
        ulong reasons = 0;
        for (int i = 0; i < _tabs.Count && !IsLocked; i++)
        {
            if (!_tabs[i].IsLocked)
            {
                reasons |= ((_tabs[i].ShouldEnablePanelIndicator ? 1ul : 0) | (_tabs[i].HasNews ? 2ul : 0)) << (BitsPerTab * i);
            }
        }

        MenuButton.Dot.SetReasons(reasons, areSeen: IsFocused);
    }

    /// <summary>The dot leads to the tab that has lit it; of several to the last, whose news is the rarest. A tutorial shows the way itself.</summary>
    private void SelectNews()
    {
        if (MenuButton.Dot.Active && !UIManager.Instance.PopupController.ShouldInterruptStandardPopupFlow())
        {
            _tabs[BitOperations.Log2(MenuButton.Dot.News) / BitsPerTab].Select();
        }
    }

    protected override void Build()
    {
        if (Tabs.Count == 0)
        {
            Content.Add(new LockedView(_icon, _teaser) { Hint = "Not available" });
        }
    }
}
