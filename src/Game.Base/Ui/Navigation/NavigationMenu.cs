using Engine;
using Game.Core;

namespace Game.Ui;

/// <summary>The menu's sliding panels and the bar that switches between them.</summary>
[UIScreen(ScreenLayer.Navigation, State.Menu)]
public sealed class NavigationMenu : StateUIElement
{
    /// <summary>Height of the bar including the raised button; content above the bar starts here.</summary>
    public const float BarHeight = 222;

    public NavigationMenu()
    {
        Anchor = Anchor.Fill;
        SlidingPanelsController = Add(new SlidingPanelsController(UICatalog.CreatePanels()));
    }

    public SlidingPanelsController SlidingPanelsController { get; }

    public override void Setup()
    {
        base.Setup();
        SlidingPanelsController.Setup();
    }

    public override void Init()
    {
        Active = true;
        SlidingPanelsController.Init();
    }

    public override void Exit()
    {
        SlidingPanelsController.Exit();
        Active = false;
    }
}
