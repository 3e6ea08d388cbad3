/*
 * Lists the keys owed for common and rare chests, and hands them out through HeroManager when
 * claimed.
 */
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

[Popup(PopupType.HeroRestoreKey)]
public sealed class HeroRestorePopup : CompensationPopup
{
    public HeroRestorePopup()
        : base("NEW GEAR", "Your hero's gear now merges and forms sets. Here is a key for every chest you have opened!")
    {
        CanvasOrder = 99;
        FliesRewards = false;
    }

    /// <summary>
    /// Pairs each chest's own key currency with the amount HeroManager reports at the time of the
    /// call.
    /// </summary>
    protected override List<(CurrencyType Currency, float Amount)> GetRewards() =>
        [.. new[] { ChestData.Common, ChestData.Rare }.Select(static chest => (chest.KeyCurrency, (float)HeroManager.Instance.GetChestKeyAmount(chest)))];

    protected override void Claim()
    {
        // RestoreKeys reports by its result whether it restored; on false nothing is logged.
        if (HeroManager.Instance.RestoreKeys(ChestData.Common, ChestData.Rare))
        {
            HeroReports.Log("Hero items restored, successfully.");
        }
    }
}
