using Game.Ui;

namespace Game.Data;

/// <summary>Identifies a popup; see <see cref="PopupAttribute"/>.</summary>
public enum PopupType
{
    Default = 0,
    NoAds = 1,
    Shop = 2,
    StarterPack = 3,
    SpecialOffer = 4,
    DoubleShot = 5,
    TimelinePack = 6,
    OutOfEnergy = 7,
    ChainOffer = 8,
    EnergyJar = 9,
    TimelineOffer = 10,
    OnePlusOneOffer = 11,
    Revive = 12,
    HeroRestoreKey = 13,
    PurchaseEnergy = 14,
    TimelinePass = 15,
    TimelinePassSeasonEnd = 16,
    TimelinePassSeasonStart = 17,
    TimelinePassIAP = 18,
    Blessings = 19,
    BlessingCompensation = 20,
    AbilityCompensation = 21,
    PetsV1Compensation = 22,
    EnergyCapOffer = 23,
}
