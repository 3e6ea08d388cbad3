using Game.Levels;

namespace Game.Tools;

/// <summary>Rows in which everything is good.</summary>
internal static class LootRows
{
    /// <summary>More warriors in every later time machine, or loot now.</summary>
    public static void XpStation(EraRoad road)
    {
        road.Add(new XpStationSpawnData(), road.Side * 2.9f, scale: 0.55f);
        road.Loot(road.OtherSide);
    }

    /// <summary>A chained key costs all the crowd's fire; the coins are free.</summary>
    public static void Vault(EraRoad road)
    {
        road.Locked(road.Add(new FrozenKeySpawnData { _keyType = road.Pick(KeyType.Common, KeyType.Common, KeyType.Common, KeyType.Rare) }, road.Side * EraRoad.GateX), 0.3f);
        road.Coins(road.OtherSide);
    }

    /// <summary>The taller pillar carries twice as much.</summary>
    public static void Pillars(EraRoad road)
    {
        AddPillar(road, road.Side, 2);
        AddPillar(road, road.OtherSide, 1);
    }

    private static void AddPillar(EraRoad road, int side, int size)
    {
        var coins = road.Coins(side);
        coins.Amount *= size;
        road.Add(new HexOnWaySpawnData { Health = Math.Min(8 * size, road.CountHits(0.2f * size)) }, coins.position.X);
    }
}
