using Engine;

namespace Game;

/// <summary>What the game tells its player in dialogs, popups and notes.</summary>
internal static class GalleryNotes
{
    private static UIManager Screens => UIManager.Instance;

    public static void Rewards() => Screens.RewardDisplayController.DisplayRewards(
    [
        (RewardType.Diamond, 150), (RewardType.MagicianChampionShard, 12), (RewardType.CommonKey, 3), (RewardType.PetFood, 400), (RewardType.Energy, 5),
    ]);

    /// <summary>Coins have a counter on the screen; for keys one slides in.</summary>
    public static void Flights()
    {
        var from = new System.Numerics.Vector3(540, 900, 0);
        Screens.CurrencyUIController.EarnViaParticleDebug(CurrencyType.Coin, 500, from, CurrencyParticleType.UIPosition, 0, null);
        Screens.CurrencyUIController.EarnViaParticleDebug(CurrencyType.CommonKey, 3, from, CurrencyParticleType.UIPosition, 0, null);
        EnergyManager.Instance.EnergyController.IncrementEnergy(5, EnergySource.Default);
        EnergyLabel.OnEnergyCollected?.Invoke(from, 5, true);
    }

    public static void Notifications()
    {
        Screens.NotificationBoxController.DisplayNotification("Not enough coins!", 900, 2);
        Screens.NotificationBoxController.DisplayNotification("Complete level 12 to unlock this", 1100, 2);
    }

    public static void Settings()
    {
        var dialog = Screens.GetDialog<SettingsDialog>();
        dialog.RestoreRequested = static () => { }; // the button for it stands only where it can do something
        dialog.Init();
    }

    public static void Revive()
    {
        GameManager.Instance.StopGame();
        Screens.PopupController.TriggerPopupByType(PopupType.Revive);
    }
}
