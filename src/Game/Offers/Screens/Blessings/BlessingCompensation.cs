using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

public sealed class BlessingCompensation : ICompensation
{
    public PopupType PopupType => PopupType.BlessingCompensation;

    public int Order => 3;

    public bool IsDue => OfferManager.Instance.GetOffer<BlessingsOffer>().CanRestoreAutoBlessingCompensation();
}
