using Engine;
using Game.Core;
using Game.Data;
using Game.Integration.Screens;
using Game.Ui;

namespace Game.Extras;

/// <summary>More of <see cref="UIManager"/> and of the menu's bar, panels and tabs.</summary>
public static class NavigationExtras
{
    extension(UIManager manager)
    {
        /// <summary>Width divided by height of a standard button.</summary>
        public static float DefaultButtonAspectRatio => 2.4f;

        public StatsDisplayConfig StatsDisplayConfig => StatsDisplayConfig.Current;

        public RarityVisualsConfig RarityVisualsConfig => RarityVisualsConfig.Current;

        public void EnterInGameState() => manager.ChangeState(State.InGame);

        public void EnterLevelSuccessState() => manager.ChangeState(State.LevelSuccess);

        public void EnterLevelFailState() => manager.ChangeState(State.LevelFail);

        public void EnterEraUnlockState() => manager.ChangeState(State.EraUnlock);

        public void EnterTimelineUnlockState() => manager.ChangeState(State.TimelineUnlock);

        public void EnterMineGameplayState() => manager.ChangeState(State.MineGameplay);
    }

    extension(SlidingPanelBase panel)
    {
        public Element DialogsParent => UIManager.Instance.DialogsParent;

        public void ForceUnlockMenuButton() => panel.MenuButton.ToggleLock(false);
    }

    public static void RefreshLockByNavigationState(this MenuButton button, NavigationState state) =>
        button.ToggleLock(FeatureUnlockRemoteConfig.Current.IsNavigationStateLocked(state));

    /// <param name="navigationBar">Moves to this height above the banner's lower edge.</param>
    public static void AdjustNavigator(this BannerPlaceholder banner, Element navigationBar, float height) =>
        navigationBar.Position = navigationBar.Position with { Y = banner.Position.Y + height };

    public static void ChangeTab<T>(this TabController tabs)
        where T : TabBase
    {
        if (tabs.TabLocator.Get<T>() is { } tab)
        {
            tabs.ChangeTab(tab);
        }
        else
        {
            VaskLogger.Log($"{typeof(T).Name} could not be found for {tabs.Name}!", LogCategoryType.UI);
        }
    }
}
