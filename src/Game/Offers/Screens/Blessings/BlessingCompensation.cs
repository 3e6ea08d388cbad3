using Game.Ui;

namespace Game.Offers.Screens;

public sealed class BlessingCompensation : ICompensation
{
    public PopupType PopupType => PopupType.BlessingCompensation;

    public bool IsDue => OfferManager.Instance.GetOffer<BlessingsOffer>().CanRestoreAutoBlessingCompensation();
}
