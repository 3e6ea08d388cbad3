using Game.Data;
using Game.Integration.Screens;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>Offers the energy products; replaces <see cref="PurchaseEnergyPopup"/> while its remote switch is off.</summary>
[Popup(PopupType.OutOfEnergy)]
public sealed class OutOfEnergyPopup : Popup
{
    private const float PageTop = 30, WindowMargins = 180;

    private readonly OutOfEnergyPopupView _defaultView = new(showsEnergyCap: false);
    private readonly OutOfEnergyPopupView _energyCapOfferView = new(showsEnergyCap: true);

    public OutOfEnergyPopup()
        : base("OUT OF ENERGY", UIColor.Orange, 900, 780)
    {
        Window.Body.Add(_defaultView.Inset(0, PageTop, 0, 0));
        Window.Body.Add(_energyCapOfferView.Inset(0, PageTop, 0, 0));
    }

    public override void Init()
    {
        base.Init();
        _energyCapOfferView.Active = OfferManager.Instance.GetOffer<EnergyCapOffer>().IsRunning;
        _defaultView.Active = !_energyCapOfferView.Active;
        var view = _defaultView.Active ? _defaultView : _energyCapOfferView;
        view.Init();
        Window.Frame.Size = Window.Frame.Size with { Y = PageTop + view.Height + WindowMargins };
    }
}
