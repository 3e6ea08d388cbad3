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

    /// <summary>The taller pillar carries the loot.</summary>
    public static void Pillars(EraRoad road)
    {
        road.Add(new HexOnWaySpawnData { Health = Math.Min(20, road.CountHits(0.6f)), ShouldCarryOtherSpawnables = true }, road.Side * EraRoad.EdgeX);
        road.Coins(road.Side);
        road.Add(new HexOnWaySpawnData { Health = Math.Min(8, road.CountHits(0.2f)), ShouldCarryOtherSpawnables = true }, road.OtherSide * EraRoad.GateX);
        road.Add(new CashStackSpawnData(), road.OtherSide * EraRoad.GateX);
    }
}
