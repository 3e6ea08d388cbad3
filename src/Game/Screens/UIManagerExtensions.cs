using Game.Ui;

namespace Game.Screens;

/// <summary>The screens of home and the run that others reach through the UI root.</summary>
public static class UIManagerExtensions
{
    extension(UIManager ui)
    {
        public LevelStarterButton LevelStarterButton => ui.GetScreen<LevelStarterButton>();

        public IdlePanel IdlePanel => ui.GetScreen<IdlePanel>();

        public EraLabel EraLabel => ui.GetScreen<EraLabel>();

        public HomePanel HomePanel => ui.Navigation.PanelLocator.Get<HomePanel>()!;

        public TimeMachineSlider TimeMachineSlider => ui.GetScreen<TimeMachineSlider>();
    }
}
