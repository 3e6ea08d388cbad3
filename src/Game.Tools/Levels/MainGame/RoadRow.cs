namespace Game.Tools;

/// <summary>One decision on the road. <see cref="RowBuilder"/> places the objects.</summary>
internal enum RoadRow
{
    // Rows with a time machine.
    Recruit,
    RecruitOrCoins,
    RecruitOrLoot,
    RecruitOrGate,
    GuardedVeterans,
    ChainedVeterans,
    RecruitBesideSaw,
    DriftingRecruit,
    DodgingRecruit,
    RisingRecruit,
    RecruitOnPedestal,
    Fork,
    Ferry,

    // Rows with gates.
    TwoGoods,
    Bargain,
    Trap,
    Barricade,
    Gamble,
    SlidingGate,
    RetreatingGates,
    RisingGates,
    Belts,
    DoubleShot,

    // Rows with enemies or hazards.
    Shooters,
    Patrol,
    Ambush,
    Phalanx,
    Dancers,
    Stampede,
    Bombers,
    Slalom,
    Bumper,

    // Rows with loot.
    XpOrLoot,
    Vault,
    Pillars,
}
