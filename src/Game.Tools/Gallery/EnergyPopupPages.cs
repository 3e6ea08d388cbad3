using Game.Data;
using Game.Integration.Screens;
using Game.Levels;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Tools;

internal sealed class EnergyPopupPages : IGalleryPages
{
    private const string OldPopup = """{"UseNewPopup":false}""";

    public IEnumerable<GalleryPage> Pages =>
    [
        Page<PurchaseEnergyPopup>("popup-purchase-energy") with { Save = static save => save.Get<PlayerData>().Diamond = 900 },
        Page<PurchaseEnergyPopup>("popup-purchase-energy-unaffordable") with { Save = static save => save.Get<PlayerData>().Diamond = 5 },
        Page<OutOfEnergyPopup>("popup-out-of-energy") with { Remote = new() { ["energy_popup_config"] = OldPopup, ["use_add_energy_rw"] = "true" } },
        Page<OutOfEnergyPopup>("popup-out-of-energy-no-video") with { Remote = new() { ["energy_popup_config"] = OldPopup } },
    ];

    private static GalleryPage Page<T>(string name)
        where T : Popup => new(name) { Open = StartWithoutEnergy, Ready = GalleryPage.Shows<T> };

    private static void StartWithoutEnergy()
    {
        var energy = EnergyManager.Instance.EnergyController;
        while (energy.GetCurrentEnergy() > 0)
        {
            energy.DecrementEnergy();
        }

        GameManager.Instance.StartGame();
    }
}
