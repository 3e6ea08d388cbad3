using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>Base class of an offer's popup. It opens only while the offer is on sale, and closes when the offer ends.</summary>
public abstract class OfferPopup<TOffer>(string title, UIColor color, float width, float height) : Popup(title, color, width, height)
    where TOffer : Offer
{
    private Kit.Countdown? _countdownText;

    protected TOffer Offer { get; } = OfferManager.Instance.GetOffer<TOffer>();

    public override void Setup()
    {
        base.Setup();
        Offer.OnOfferComplete += CloseIfOpen;
        Offer.OnOfferDeactivate += CloseIfOpen;
    }

    public override void Init()
    {
        if (Offer.IsActivate())
        {
            base.Init();
            Offer.SetActivationLeftTime();
            _countdownText?.CountFor(Offer.LeftTime);
            UpdateComponents();
        }
    }

    protected abstract void UpdateComponents();

    /// <param name="y">The label's centre, from the top of the body.</param>
    protected void AddCountdown(float y)
    {
        var plate = Window.Body.Add(new Kit.Panel("pill").CenterAt(Window.Frame.Size.X / 2 - 40, y, 560, 68));
        _countdownText = plate.Add(new Kit.Countdown("Offer ends in: <color=#F0BE1E>").Inset(24, 0, 24, 4));
    }

    private void CloseIfOpen()
    {
        if (IsInitialized)
        {
            Exit();
        }
    }
}
