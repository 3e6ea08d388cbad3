using System.Diagnostics.CodeAnalysis;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

/// <summary>A row of full-screen panels with one bar button each. Home never moves and lies beneath the others.</summary>
public sealed class SlidingPanelsController : Element
{
    public const float PanelMoveDuration = 0.5f;

    private const float BarPlateHeight = 190;

    private static readonly HostEvent<Action> _panelChanged = new();

    private readonly SlidingPanelBase[] _panels;
    private readonly Dictionary<NavigationState, SlidingPanelBase> _panelDictionary = [];
    private readonly MenuButtonBackground _highlight = new();

    /// <param name="panels">From left to right.</param>
    public SlidingPanelsController(IEnumerable<SlidingPanelBase> panels)
    {
        Anchor = Anchor.Fill;
        _panels = [.. panels];
        foreach (var panel in _panels)
        {
            Add(panel);
        }

        Bar = Add(new Kit.Panel("nav") { Anchor = Anchor.FillBottom, Size = new(0, BarPlateHeight), HitTest = HitTestMode.Block, Children = [_highlight] });
        float share = 1f / _panels.Length;
        for (int i = 0; i < _panels.Length; i++)
        {
            Bar.Add(_panels[i].MenuButton).Anchor = new(new(i * share, 0), new((i + 1) * share, 1), new(0.5f));
        }
    }

    /// <summary>Raised when a slide starts; <see cref="ActivePanel"/> is already the new panel.</summary>
    public static event Action OnPanelChanged { add => _panelChanged.Add(value); remove => _panelChanged.Remove(value); }

    public SlidingPanelBase ActivePanel { get; private set; } = null!;

    public ServiceLocator<SlidingPanelBase> PanelLocator { get; } = new();

    public IReadOnlyList<SlidingPanelBase> Panels => _panels;

    public Element Bar { get; }

    /// <summary>True until the active panel has come to rest.</summary>
    public bool IsSliding => !ActivePanel.Slide.IsDone;

    public void Setup()
    {
        for (int i = 0; i < _panels.Length; i++)
        {
            var panel = _panels[i];
            if (!_panelDictionary.TryAdd(panel.NavigationState, panel))
            {
                VaskLogger.Log($"More than one panel uses the {panel.NavigationState} state!", LogCategoryType.UI);
            }

            PanelLocator.Register(panel);
            panel.Setup(i - _panels.Length / 2, () => SlideTo(panel.NavigationState));
            panel.SetAnchoredPosX(panel.NavigationState == NavigationState.Home ? 0 : ActualSize.X * panel.PanelIndex);
        }

        ActivePanel = _panelDictionary.GetValueOrDefault(NavigationState.Home) ?? throw new InvalidOperationException("There is no home panel!");
        ActivePanel.SiblingIndex = 0;
        _highlight.Init(_panels.Length, PanelMoveDuration / 2);
        _highlight.MoveToIndex(ActivePanel.PanelIndex).Complete();
    }

    /// <summary>Reopens on the panel that was active last.</summary>
    public void Init()
    {
        foreach (var panel in _panels)
        {
            panel.Init();
            panel.Active = panel == ActivePanel;
        }

        ActivePanel.OnPanelFocus();
    }

    public void Exit()
    {
        foreach (var panel in _panels)
        {
            panel.Slide.Complete();
            panel.Exit();
        }
    }

    public bool TryGetPanel(NavigationState state, [NotNullWhen(true)] out SlidingPanelBase? panel) => _panelDictionary.TryGetValue(state, out panel);

    /// <summary>The tab of a class in any panel; null if its feature is switched off.</summary>
    public T? GetTab<T>()
        where T : PanelTabBase =>
        Tabs.OfType<T>().FirstOrDefault();

    /// <summary>The tab that shows a feature, such as the pets; null if there is none.</summary>
    public PanelTabBase? GetTab(NavigationState feature) => Tabs.FirstOrDefault(tab => tab.Feature == feature);

    public void SlideTo(NavigationState state)
    {
        if (!ActiveInScene || state == ActivePanel.NavigationState)
        {
            return;
        }

        if (!TryGetPanel(state, out var next))
        {
            VaskLogger.Log($"There is no panel for {state} state!", LogCategoryType.UI);
            return;
        }

        var previous = ActivePanel;
        previous.OnPanelUnfocus();
        next.OnPanelFocus();
        float distance = next.PanelIndex > previous.PanelIndex ? ActualSize.X : -ActualSize.X;
        Move(previous, previous.Position.X, -distance, previous.SlidOut);
        Move(next, previous.Position.X + distance, 0, next.SlidIn);
        _highlight.MoveToIndex(next.PanelIndex);
        ActivePanel = next;
        _panelChanged.Listeners?.Invoke();
    }

    private IEnumerable<PanelTabBase> Tabs => _panels.OfType<TabbedPanel>().SelectMany(static panel => panel.Tabs);

    /// <summary>Home stays in place, but waits as long as a slide takes before it reports completion.</summary>
    private static void Move(SlidingPanelBase panel, float from, float to, Action onComplete)
    {
        bool moves = panel.NavigationState != NavigationState.Home;
        panel.Slide.Kill();
        panel.SetAnchoredPosX(moves ? from : 0);
        panel.Slide = panel.SlideTo(new(moves ? to : 0, 0), PanelMoveDuration).Ease(Ease.OutExpo).OnComplete(onComplete);
    }
}
