using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>Rows with time machines. They lie at the road's edges, so that the crowd only grows for a player who steers.</summary>
internal static class RecruitRows
{
    private const int VeteranLevel = 3;

    public static void Recruit(EraRoad road)
    {
        road.Machine(road.Side);
        road.Coins(road.OtherSide);
    }

    public static void RecruitOrLoot(EraRoad road)
    {
        road.Machine(road.Side);
        road.Loot(road.OtherSide);
    }

    public static void GuardedVeterans(EraRoad road)
    {
        road.Guard(road.Side * 2.5f);
        road.Guard(road.Side * 3.9f);
        road.Z += 4;
        road.Machine(road.Side, VeteranLevel);
        road.Machine(road.OtherSide);
    }

    public static void ChainedVeterans(EraRoad road)
    {
        road.Lock(road.Machine(road.Side, VeteranLevel), 0.7f);
        road.Machine(road.OtherSide);
    }

    /// <summary>Whoever takes the coins has to be quick to get past the saw.</summary>
    public static void RecruitBesideSaw(EraRoad road)
    {
        road.Coins(road.OtherSide, size: 2);
        road.Z += 6;
        road.Machine(road.Side);
        road.Saw(road.OtherSide);
        road.Z += 8;
    }

    public static void DriftingRecruit(EraRoad road) =>
        road.Machine(0).Sweep(EraRoad.EdgeX, 2.7f, fromLeft: road.Side < 0);

    /// <summary>The first hit sends the machine across the road, away from the coins.</summary>
    public static void DodgingRecruit(EraRoad road)
    {
        road.Machine(road.OtherSide).MoveOnHit(road.Side * 2 * EraRoad.EdgeX, speed: 4);
        road.Z += 3;
        road.Coins(road.OtherSide);
    }

    /// <summary>The coins are visible from afar; the machine appears late on the other side.</summary>
    public static void RisingRecruit(EraRoad road)
    {
        road.Machine(road.Side).Emerge();
        road.Coins(road.OtherSide);
    }

    public static void RecruitOnPedestal(EraRoad road)
    {
        road.PutOnPedestal(road.Machine(road.Side), 0.3f);
        road.Coins(road.OtherSide);
    }

    /// <summary>Too far apart for a crowd to take both.</summary>
    public static void RecruitOrGate(EraRoad road)
    {
        road.Machine(road.Side);
        road.Gate(road.Pick(UpgradeType.FireRate, UpgradeType.Range, UpgradeType.Income), 0.7f, road.OtherSide, x: 3.2f, scale: 0.8f);
    }

    /// <summary>A wall forces an early choice.</summary>
    public static void Fork(EraRoad road)
    {
        road.Add(new WallSpawnData { Length = 3, Thickness = 0.4f }, road.Side * 0.4f);
        road.Z += 2;
        RecruitOrGate(road);
    }

    /// <summary>The warriors of all earlier time machines join at the platform. Until then the crowd stays small.</summary>
    public static void Ferry(EraRoad road)
    {
        RecruitOrLoot(road);
        road.Z += 9;
        road.Add(new CollectCrowdGateSpawnData(), 0);
    }
}
