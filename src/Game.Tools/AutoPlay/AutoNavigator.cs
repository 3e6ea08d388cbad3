using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Tools;

/// <summary>Moves through the menu by tapping its real bar and tab buttons.</summary>
internal static class AutoNavigator
{
    private static SlidingPanelsController Navigation => UIManager.Instance.Navigation;

    /// <summary>True if the state has a panel or tab and it is unlocked.</summary>
    public static bool IsOpen(NavigationState state) =>
        Navigation.GetTab(state) is { } tab ? !tab.IsLocked : Navigation.TryGetPanel(state, out var panel) && !panel.IsLocked;

    /// <summary>Opens the tab that shows a feature, or else the state's panel.</summary>
    public static IEnumerator<Wait> GoTo(NavigationState state) => Navigation.GetTab(state) is { } tab ? GoTo(tab) : GoToPanel(state);

    public static IEnumerator<Wait> GoTo<T>()
        where T : PanelTabBase =>
        GoTo(Navigation.GetTab<T>() ?? throw new InvalidOperationException($"No panel hosts {typeof(T).Name}."));

    public static IEnumerator<Wait> GoHome() => GoToPanel(NavigationState.Home);

    private static IEnumerator<Wait> GoTo(PanelTabBase tab)
    {
        yield return Wait.For(GoToPanel(tab.Panel.NavigationState));
        if (!tab.IsFocused && !Bot.CanTap(tab.TabButton))
        {
            yield return Wait.For(Bot.CloseModals()); // the panel's last tab may greet the player with a dialog
        }

        yield return Wait.For(TapUnless(tab.IsFocused || tab.Panel.IsLocked, tab.TabButton));
    }

    private static IEnumerator<Wait> GoToPanel(NavigationState state)
    {
        var panel = Navigation.TryGetPanel(state, out var found) ? found : throw new InvalidOperationException($"{state} has no panel or tab.");
        yield return Wait.For(TapUnless(panel.IsFocused, panel.MenuButton));
        yield return Wait.For(Bot.WaitFor(() => panel.IsFocused && !Navigation.IsSliding, $"the {state} panel"));
    }

    private static IEnumerator<Wait> TapUnless(bool isThere, Element button)
    {
        if (!isThere)
        {
            yield return Wait.For(Bot.Tap(button));
        }
    }
}
