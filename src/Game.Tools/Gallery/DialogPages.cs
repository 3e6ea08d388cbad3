using System.Numerics;
using Engine;
using Game.App.Screens;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Tools;

/// <summary>The shared dialogs, popups and notifications.</summary>
internal sealed class DialogPages : IGalleryPages
{
    public IEnumerable<GalleryPage> Pages =>
    [
        new("settings") { Open = Settings, Ready = GalleryPage.Shows<SettingsDialog> },
        new("settings-nothing-to-restore") { Open = Settings, Script = RestorePurchases, Ready = GalleryPage.Shows<SettingsDialog> },
        new("rewards") { Open = Rewards, SettleSeconds = 2 },
        new("flying-currencies") { Open = FlyingCurrencies, SettleSeconds = 0.6f },
        new("notifications") { Open = Notifications, SettleSeconds = 0.6f },
        new("tooltip") { Open = () => UIManager.Instance.TooltipController.DisplayTooltip(new RewardInfo(RewardType.IdleUpgradeToken, 1), new(950, 900)) },
        new("save-failed") { Open = SaveFailureNotice.Show },
        new("no-network") { Open = () => AppManager.Instance.AppManagerUIController.ShowNoInternetConnectionDialog() },
    ];

    private static void Rewards() => UIManager.Instance.RewardDisplayController.DisplayRewards(
    [
        (RewardType.Diamond, 150), (RewardType.MagicianChampionShard, 12), (RewardType.CommonKey, 3), (RewardType.PetFood, 400), (RewardType.Energy, 5),
    ]);

    /// <summary>Coins fly to their permanent counter; keys make a temporary one slide in.</summary>
    private static void FlyingCurrencies()
    {
        var from = new Vector3(540, 900, 0);
        UIManager.Instance.CurrencyUIController.EarnViaParticleDebug(CurrencyType.Coin, 500, from, CurrencyParticleType.UIPosition, 0, null);
        UIManager.Instance.CurrencyUIController.EarnViaParticleDebug(CurrencyType.CommonKey, 3, from, CurrencyParticleType.UIPosition, 0, null);
        EnergyManager.Instance.EnergyController.IncrementEnergy(5, EnergySource.Default);
        EnergyLabel.Collect(from, 5);
    }

    private static void Notifications()
    {
        UIManager.Instance.NotificationBoxController.DisplayNotification("Not enough coins!", 900, 2);
        UIManager.Instance.NotificationBoxController.DisplayNotification("Complete level 12 to unlock this", 1100, 2);
    }

    private static void Settings() => UIManager.Instance.GetDialog<SettingsDialog>().Init();

    private static IEnumerator<Wait> RestorePurchases()
    {
        yield return Wait.Seconds(0.5f);
        UIManager.Instance.GetDialog<SettingsDialog>().OnClickRestorePurchases();
    }
}
