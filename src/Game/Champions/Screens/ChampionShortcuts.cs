using Game.Ui;

namespace Game.Champions.Screens;

/// <summary>Short names for what every champion screen uses.</summary>
internal static class ChampionShortcuts
{
    public static ChampionsConfig Config => ChampionsManager.Instance.Config;

    public static ChampionsRemoteConfig Remote => ChampionsManager.Instance.RemoteConfig;

    public static ChampionsSaveController Save => ChampionsManager.Instance.SaveController;

    /// <summary>Null while the feature is switched off.</summary>
    public static ChampionsTab? Tab => UIManager.Instance.Navigation.GetTab<ChampionsTab>();

    public static bool IsNextToUnlock(Champion champion) => Save.IsNextToUnlock(champion.ChampionType);

    public static float GetLevelUpShardPrice(Champion champion) => champion.GetLevelUpPrice(Save.GetChampionLevel(champion.ChampionType) + 1)[0].Amount;

    public static float GetFill(float amount, float goal) => goal > 0 ? Math.Clamp(amount / goal, 0, 1) : 1;
}
