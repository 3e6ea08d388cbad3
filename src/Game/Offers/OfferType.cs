/*
 * OfferManager sets up and updates offers in ascending order of these values.
 */
namespace Game.Offers;

public enum OfferType
{
    Chain = 1,
    EnergyJar = 2,
    OnePlusOne = 3,
    Timeline = 4,
    Blessing = 5,
    EnergyCap = 6,
}
