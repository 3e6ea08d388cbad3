using Engine;
using Game.Core;

namespace Game.Ui;

/// <summary>A strip of tab buttons over the pages that they switch between. Fills its parent.</summary>
public sealed class TabController : Element
{
    private const float StripGap = 12;

    private List<TabBase> _tabs = [];
    private SlidingPanelBase? _panel;

    public TabController() => Anchor = Anchor.Fill;

    public ServiceLocator<TabBase> TabLocator { get; } = new();

    /// <summary>The tab that is shown, or will be on the panel's next focus.</summary>
    public TabBase? CurrentTab { get; private set; }

    public bool IsAnyIndicatorOn => _tabs.Exists(static tab => tab.IsIndicatorOn);

    /// <summary>Adds the tabs as children, all hidden. The strip is shown only for two or more.</summary>
    /// <param name="panel">The panel whose focus the tabs follow; without one, call <see cref="ChangeTab"/> to show a tab.</param>
    public void Setup(List<TabBase> tabs, SlidingPanelBase? panel = null)
    {
        if (tabs.Count == 0)
        {
            return;
        }

        _tabs = tabs;
        _panel = panel;
        CurrentTab = tabs[0];
        panel?.OnPanelFocused += OnPanelFocused;
        panel?.OnPanelUnfocused += OnPanelUnfocused;
        panel?.OnPanelFocusedCompleted += OnPanelFocusCompleted;
        var strip = new TabButtonsContainer(tabs) { Active = tabs.Count > 1 };
        var pages = Add(new Element().Inset(0, strip.Active ? TabButtonsContainer.Height + StripGap : 0, 0, 0));
        Add(strip);
        foreach (var tab in tabs)
        {
            SetupTab(pages.Add(tab), strip.GetTabButton(tab));
        }

        tabs.ForEach(static tab => tab.OnTabUnfocus());
    }

    public void Init() => _tabs.ForEach(static tab => tab.Init());

    public void Exit() => _tabs.ForEach(static tab => tab.Exit());

    /// <summary>Also refocuses the current tab. In a panel without focus, only selects the tab for the panel's next focus.</summary>
    public void ChangeTab(TabBase tab)
    {
        CurrentTab?.OnTabUnfocus();
        CurrentTab = tab;
        if (_panel is not { IsFocused: false })
        {
            tab.OnTabFocus();
        }
    }

    public void OnPanelFocused()
    {
        CurrentTab?.OnTabFocus();
        _tabs.ForEach(static tab => tab.OnParentPanelFocused());
    }

    public void OnPanelUnfocused()
    {
        CurrentTab?.OnTabUnfocus();
        CurrentTab?.Visible = true; // the panel must not slide out empty
        _tabs.ForEach(static tab => tab.OnParentPanelUnfocused());
    }

    public void OnPanelFocusCompleted() => _tabs.ForEach(static tab => tab.OnParentPanelFocusCompleted());

    private void SetupTab(TabBase tab, TabButton button)
    {
        if (tab is PanelTabBase panelTab && _panel != null)
        {
            panelTab.Setup(button, _panel);
        }
        else
        {
            tab.Setup(button);
        }

        button.OnClickEvent += () => ChangeTab(tab);
        TabLocator.Register(tab);
    }
}
