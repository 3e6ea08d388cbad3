using Engine;
using Game.Data;
using Game.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>The home screen, and the menu's panels with their lock views.</summary>
internal sealed class NavigationPages : IGalleryPages
{
    public IEnumerable<GalleryPage> Pages =>
    [
        new("home-first-era") { Progress = (1, 1, 2) },
        new("home-hard") { Progress = (1, 6, 3), Ready = () => GalleryPage.Shows<HardEraProgressLabel>() && !GalleryPage.Shows<HardEraWelcomePanel>() },
        new("home-full") { Progress = (2, 2, 148), Save = MakeRich, Script = FillSides },
        new("home-gain") { Script = GainPower },
        new("home-stats") { Script = () => Bot.Tap(UIManager.Instance.HomePanel.IdleStatsPanel.StatsButton), Ready = GalleryPage.Shows<IdleStatsInfoDialog> },
        new("nav-slide") { Open = () => UIManager.Instance.Navigation.SlideTo(NavigationState.Cards), SettleSeconds = 0.07f },
        new("nav-labels") { Open = () => UIManager.Instance.DialogsParent.Add(new LabelsPreview()), SettleSeconds = 1.5f },
        Locked("nav-hero-locked", NavigationState.Hero),
        Locked("nav-cards-locked", NavigationState.Cards),
        Locked("nav-challenges-locked", NavigationState.Challenges),
        Locked("nav-battle-locked", NavigationState.Battle),
    ];

    /// <summary>A page that taps its way to a panel or to a feature's tab.</summary>
    public static GalleryPage At(string name, NavigationState state) => new(name)
    {
        Script = () => AutoNavigator.GoTo(state),
        Ready = () => UIManager.Instance.Navigation is { IsSliding: false } navigation &&
            (navigation.ActivePanel.NavigationState == state || navigation.GetTab(state) is { IsFocused: true }),
    };

    /// <summary>A script that closes the popups, taps its way to a tab and then acts on it.</summary>
    /// <param name="prepare">Runs on the home screen, before the way to the tab.</param>
    public static IEnumerator<Wait> OnTab<T>(Action<T>? act, Action? prepare = null)
        where T : PanelTabBase
    {
        yield return Wait.For(Bot.CloseModals());
        prepare?.Invoke();
        yield return Wait.For(AutoNavigator.GoTo<T>());
        act?.Invoke(UIManager.Instance.Navigation.GetTab<T>()!);
    }

    private static void MakeRich(GallerySave save)
    {
        save.Get<PlayerData>().money = 987_654_321;
        save.Get<PlayerData>().Diamond = 123_456;
        save.Get<PlayerData>().CommonKey = 12;
    }

    /// <summary>Tops the side areas up with stand-ins to the most buttons that the game can show at once.</summary>
    private static IEnumerator<Wait> FillSides()
    {
        yield return Wait.For(Bot.CloseModals());
        yield return Wait.Seconds(1.5f); // offers start on their manager's next tick
        yield return Wait.For(Bot.CloseModals());
        CurrencyType.IdleUpgradeToken.Receive(4, Core.GameMode.Any);
        TopUp(HomeArea.TopLeft, ("archer", "Profile"));
        TopUp(HomeArea.Left, ("pass", "Season"), ("quest", "Quests"), ("blessing", "Blessings"), ("timeline", ""));
        TopUp(
            HomeArea.Right,
            ("no_ads", ""), ("one_plus_one", "23h 59m"), ("jar_3", "30/30"), ("energy_cap", ""), ("chain_offer", "1d 4h"), ("timeline_offer_2", ""));
        UIManager.Instance.GetScreen<EnergyLabel>().UpdateShowLogic();

        static void TopUp(HomeArea area, params (string Icon, string Name)[] buttons)
        {
            var home = UIManager.Instance.HomePanel;
            foreach (var (icon, name) in buttons.Skip(home.CountWidgets(area)))
            {
                home.AddWidget(area, new Kit.SideButton(icon, name, isGold: area == HomeArea.Right));
            }
        }
    }

    private static IEnumerator<Wait> GainPower()
    {
        yield return Wait.For(AutoNavigator.GoTo(NavigationState.Cards));
        Levels.GameManager.Instance.PlayerManager!.GetCrowdController().IncreaseWarriorCount(8);
        yield return Wait.For(AutoNavigator.GoHome());
    }

    private static GalleryPage Locked(string name, NavigationState state) => At(name, state) with { Progress = (1, 1, 3) };
}
