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
        var keyType = road.Pick(KeyType.Common, KeyType.Common, KeyType.Common, KeyType.Rare);
        road.Lock(road.Add(new FrozenKeySpawnData { _keyType = keyType }, road.Side * EraRoad.GateX), 0.3f);
        road.Coins(road.OtherSide);
    }

    /// <summary>The taller pillar carries twice as much.</summary>
    public static void Pillars(EraRoad road)
    {
        road.PutOnPedestal(road.Coins(road.Side, size: 2), 0.4f);
        road.PutOnPedestal(road.Coins(road.OtherSide), 0.2f);
    }
}
