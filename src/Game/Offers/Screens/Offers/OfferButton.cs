using Game.Screens;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>A home button that is shown while its offer is on sale and opens the offer's popup.</summary>
public abstract class OfferButton<TOffer> : Kit.SideButton, IHomeWidget
    where TOffer : Offer
{
    private bool _isShown;

    protected OfferButton(string icon)
        : base(icon, "", isGold: true) => Clicked += HandleClick;

    protected TOffer Offer { get; } = OfferManager.Instance.GetOffer<TOffer>();

    public virtual void Setup()
    {
        Offer.OnOfferUpdate += OnOfferUpdated;
        Offer.OnOfferComplete += OnOfferUpdated;
    }

    public virtual void Init()
    {
        _isShown = true;
        Active = Offer.IsActivate();
        UpdateView();
    }

    public virtual void Exit() => _isShown = false;

    protected virtual void HandleClick() => UIManager.Instance.PopupController.TriggerPopupByType(Offer.GetPopupType());

    /// <summary>Called when home gains focus and when the button appears.</summary>
    protected virtual void UpdateView()
    {
    }

    private void OnOfferUpdated()
    {
        if (_isShown && Active != Offer.IsActivate())
        {
            Active = !Active;
            UpdateView();
        }
    }
}
