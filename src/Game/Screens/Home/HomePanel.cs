/*
 * Hosts the widgets, currency labels and idle stats of the home screen and ties their lifetimes to
 * panel focus. Setup creates the marked widgets and listens for new levels. Gaining focus turns
 * the level camera and the screens below back on and starts widgets and labels. Losing focus stops
 * the widgets at once, but camera, screens and labels only when the transition is complete. Exit
 * ends whatever is still running and makes the screens below visible again.
 */
using System.Numerics;
using Engine;
using Game.Data;
using Game.Levels;
using Game.Ui;

namespace Game.Screens;

/// <summary>The home screen: widgets and currencies around the road. It never slides; the other panels cover it.</summary>
[SlidingPanel(3)]
public sealed class HomePanel : SlidingPanelBase
{
    private const float SideWidth = 170, SideTop = 222;

    /// <summary>Between the balances at the top, or the labels above the upgrades, a tap must not start the run.</summary>
    private const float LabelsHeight = 92;

    /// <summary>
    /// Each area stacks its widgets with a HomeColumn. The side areas stretch with the screen:
    /// their height is the parent's height less SideTop and the given bottom.
    /// </summary>
    private readonly Dictionary<HomeArea, Element> _areas = new()
    {
        [HomeArea.TopLeft] = Corner(Anchor.TopLeft, new(22, -24), new(140, 160)),
        [HomeArea.TopRight] = Corner(Anchor.TopRight, new(-20, -22), new(112)),
        [HomeArea.Left] = Side(0, bottom: HomeLayout.StartAreaBottom + 552),
        [HomeArea.Right] = Side(1, bottom: HomeLayout.StartAreaBottom + 186),
        [HomeArea.BottomLeft] = Corner(Anchor.BottomLeft, new(22, HomeLayout.StartAreaBottom + 8), new(280, 70)),
        [HomeArea.BottomRight] = Corner(Anchor.BottomRight, new(-22, HomeLayout.StartAreaBottom + 8), new(148, 142)),
    };

    private readonly CurrencyLabelsContainer[] _currencyLabelsContainers =
    [
        new(GridCorner.UpperRight, inOneRow: true, horizontalOffset: 142),
        new(GridCorner.UpperLeft, inOneRow: true, horizontalOffset: 0, labelWidth: 146) { Position = new(160, -118) },
    ];

    /// <summary>
    /// Holds only elements that implement IHomeWidget, in the order they were added; others are
    /// placed in an area but get no Setup, Init or Exit calls.
    /// </summary>
    private readonly List<IHomeWidget> _widgets = [];
    /// <summary>
    /// The main camera as of the last constructed level, and null before the first one.
    /// </summary>
    private Camera? _lastActiveMainCamera;
    /// <summary>
    /// True from the widgets' Init calls until their Exit calls, so that each Init is matched by
    /// one Exit.
    /// </summary>
    private bool _areWidgetsInitialized;

    public HomePanel()
        : base(NavigationState.Home, "Home", "home")
    {
        Content.ScaleToFitInParent();
        Content.Add(new Element { Anchor = Anchor.FillTop, Size = new(0, EraLabel.Top), HitTest = HitTestMode.Block });
        Content.Add(new Element { Anchor = Anchor.FillBottom, Position = new(0, HomeLayout.StartAreaBottom), Size = new(0, LabelsHeight), HitTest = HitTestMode.Block });
        foreach (var child in _areas.Values.Concat(_currencyLabelsContainers))
        {
            Content.Add(child);
        }

        Content.Add(IdleStatsPanel);
    }

    public IdleStatsPanel IdleStatsPanel { get; } = new() { Anchor = Anchor.Bottom, Position = new(0, HomeLayout.StartAreaBottom + 10) };

    /// <summary>
    /// Room is reserved only while a widget in that corner is active, so the value can change as
    /// widgets show and hide.
    /// </summary>
    public override float TopLeftWidth => CountWidgets(HomeArea.TopLeft) > 0 ? 160 : 0;

    /// <summary>The number of widgets that an area shows.</summary>
    public int CountWidgets(HomeArea area)
    {
        int count = 0;
        foreach (var widget in _areas[area].Children)
        {
            count += widget.Active ? 1 : 0;
        }

        return count;
    }

    /// <summary>The first widget of a class, whether it is shown or not.</summary>
    public T? GetWidget<T>()
        where T : class =>
        _widgets.OfType<T>().FirstOrDefault();

    /// <summary>Adds a widget at the end of an area, for widgets that come from data rather than from <see cref="HomeWidgetAttribute"/>.</summary>
    public void AddWidget(HomeArea area, Element element)
    {
        // The element is placed even if the cast gives null; only the lifecycle calls are then
        // skipped.
        var widget = _areas[area].Add(element) as IHomeWidget;
        if (widget != null)
        {
            _widgets.Add(widget);
            widget.Setup();
        }

        // A widget added while home has focus has missed the Init round in OnPanelFocus, so it
        // gets its call here. Otherwise it waits for the next focus.
        if (_areWidgetsInitialized)
        {
            widget?.Init();
        }
    }

    public override void Setup(int panelIndex, Action onButtonClick)
    {
        base.Setup(panelIndex, onButtonClick);
        // Widgets arrive sorted by Order and AddWidget appends, which gives the top-to-bottom
        // order within an area.
        foreach (var (widget, place) in UICatalog.CreateMarked<Element, HomeWidgetAttribute>(static place => place.Order))
        {
            AddWidget(place.Area, widget);
        }

        foreach (var container in _currencyLabelsContainers)
        {
            container.Setup(container.IsRightSide ? [CurrencyType.Diamond, CurrencyType.Coin] : [CurrencyType.IdleUpgradeToken]);
        }

        IdleStatsPanel.Setup();
        // The event is static and would keep a destroyed panel reachable, so OnDestroyed must
        // remove this handler.
        LevelManager.OnLevelConstructed += OnLevelConstructed;
    }

    public override void Init()
    {
        base.Init();
        IdleStatsPanel.Init();
        // Home may be initialised while another panel is the active one; the screens below then
        // stay undrawn.
        SetScreensBelowVisible(UIManager.Instance.Navigation.ActivePanel == this);
    }

    public override void Exit()
    {
        base.Exit();
        // Does nothing if OnPanelUnfocus has already ended the widgets.
        ExitWidgets();
        ExitCurrencyLabels();
        // OnPanelUnfocusComplete may have hidden these screens, so leaving the menu restores them.
        SetScreensBelowVisible(true);
        IdleStatsPanel.Exit();
        UIManager.Instance.CloseDialog<IdleStatsInfoDialog>();
    }

    public override void OnPanelFocus()
    {
        base.OnPanelFocus();
        // Camera and screens come back when focus begins, because home can already be seen while
        // the other panel moves away.
        SetCameraActive(true);
        SetScreensBelowVisible(true);
        // Ends a round still open if focus arrives twice without an unfocus between, so widgets
        // don't subscribe twice.
        ExitWidgets();
        _areWidgetsInitialized = true;
        _widgets.ForEach(static widget => widget.Init());
        foreach (var container in _currencyLabelsContainers)
        {
            container.Init();
        }
    }

    public override void OnPanelFocusComplete()
    {
        base.OnPanelFocusComplete();
        IdleStatsPanel.OnFocusComplete();
    }

    public override void OnPanelUnfocus()
    {
        base.OnPanelUnfocus();
        IdleStatsPanel.OnUnfocus();
        ExitWidgets();
    }

    public override void OnPanelUnfocusComplete()
    {
        base.OnPanelUnfocusComplete();
        // Waits for the end of the transition, since home is partly visible until then.
        SetCameraActive(false);
        SetScreensBelowVisible(false);
        ExitCurrencyLabels();
    }

    protected override void SetInitialEnabledState()
    {
        MenuButton.Move(1);
        MenuButton.SetBackgroundImage(true);
    }

    protected override void OnDestroyed() => LevelManager.OnLevelConstructed -= OnLevelConstructed;

    /// <summary>
    /// The same anchor pins the area to its corner and aligns the widgets inside it.
    /// </summary>
    private static Element Corner(Anchor anchor, Vector2 position, Vector2 size) =>
        new() { Anchor = anchor, Position = position, Size = size, Layout = new HomeColumn { Align = anchor } };

    /// <param name="x">0 for the left edge, 1 for the right.</param>
    private static Element Side(float x, float bottom) => new()
    {
        Anchor = new(new(x, 0), new(x, 1), new(x, 1)),
        Position = new(0, -SideTop),
        Size = new(SideWidth, -SideTop - bottom),
        Layout = new HomeColumn { Align = Anchor.Top },
    };

    /// <summary>The start area, the upgrades and the labels are screens of their own, which need no drawing while home is covered.</summary>
    private static void SetScreensBelowVisible(bool isVisible)
    {
        // Relies on the canvas's child order: the loop stops at the navigation menu, so the menu
        // and everything after it keep their visibility. Children that aren't a StateUIElement are
        // skipped.
        foreach (var child in UIManager.Instance.MainCanvas.Children)
        {
            if (child is NavigationMenu)
            {
                return;
            }

            (child as StateUIElement)?.Visible = isVisible;
        }
    }

    private void OnLevelConstructed()
    {
        // A new level can bring another main camera, which must at once follow whether home is
        // active.
        _lastActiveMainCamera = Camera.Main;
        SetCameraActive(Active);
    }

    private void SetCameraActive(bool isActive)
    {
        if (_lastActiveMainCamera.IsAlive())
        {
            _lastActiveMainCamera.Active = isActive;
        }
    }

    private void ExitWidgets()
    {
        if (_areWidgetsInitialized)
        {
            // Cleared before the calls, so a nested call can't exit the widgets a second time.
            _areWidgetsInitialized = false;
            _widgets.ForEach(static widget => widget.Exit());
        }
    }

    /// <summary>
    /// Runs on unfocus and again from Exit, so a container's Exit must tolerate a call without a
    /// new Init.
    /// </summary>
    private void ExitCurrencyLabels()
    {
        foreach (var container in _currencyLabelsContainers)
        {
            container.Exit();
        }
    }
}
