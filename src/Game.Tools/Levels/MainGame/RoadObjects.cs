using System.Numerics;
using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>What each kind of road object is worth, costs and hides, for the estimates that compare roads. A new kind belongs into each of the lists.</summary>
internal static class RoadObjects
{
    /// <summary>In time machines.</summary>
    public static float GetWorth(SpawnData record) => record switch
    {
        DoubleShotGateSpawnData => 3,
        XpStationSpawnData => 2,
        TimeMachineSpawnData { HumanLevel: > 0 } => 1.6f,
        TimeMachineSpawnData or FrozenKeySpawnData => 1,
        GateSpawnData { UpgradeType: UpgradeType.FireRate, IsRandomValue: false } gate => GetValue(gate) / 10,
        _ => 0,
    };

    /// <summary>The average of a random value.</summary>
    public static float GetValue(GateSpawnData gate) => gate.IsRandomValue ? (gate.RandomValueRange.X + gate.RandomValueRange.Y) / 2 : gate.DisplayValue;

    /// <summary>The share of its warriors that a crowd loses which runs into the object, or passes it within its reach, in metres.</summary>
    public static (float Share, float Reach) GetLoss(SpawnData record) => record switch
    {
        ObstacleSpawnData { IsLethal: true } saw => (0.4f, saw.Width / 2),
        DungeonStandingEnemySpawnData or DungeonSidestepEnemySpawnData => (0.06f * record.scale.X, 0.5f),
        DungeonKamikazeEnemySpawnData => (0.04f, float.PositiveInfinity), // they come to the crowd
        EnemySpawnData => (0.06f, 1),
        HexOnWaySpawnData => (0.02f, 0.5f),
        _ => default,
    };

    /// <summary>Width and height in metres; zero for what costs no warriors.</summary>
    public static Vector2 GetDangerSize(SpawnData record) => record switch
    {
        ObstacleSpawnData saw => new(saw.Width, 1.4f),
        EnemySpawnData or DungeonStandingEnemySpawnData or DungeonSidestepEnemySpawnData => new(1, 1.8f),
        _ => default,
    };

    /// <summary>What nobody sees through, in metres, with the sign.</summary>
    public static (float Width, float Bottom, float Top) GetCover(SpawnData record) => record switch
    {
        TimeMachineSpawnData => (3, 0, 3.7f),
        LockedGateSpawnData => (4.6f, 0, 3),
        GateSpawnData => (4.2f * record.scale.X, 0.8f * record.scale.X, 3 * record.scale.X),
        DoubleShotGateSpawnData => (4.6f * record.scale.X, 0, 3 * record.scale.X),
        XpStationSpawnData => (6 * record.scale.X, 0, 6.8f * record.scale.X),
        HexOnWaySpawnData pillar => (2.1f, 0, 2 + 0.1f * pillar.Health),
        FrozenKeySpawnData => (2, 0, 2.5f),
        DiamondOreSpawnData => (2.8f, 0, 2.4f),
        _ => default,
    };
}
