using System.Numerics;
using Game.Levels;
using Game.Player;

namespace Game.Tools;

/// <summary>Rows with gates. The larger number is always the better gift.</summary>
internal static class GateRows
{
    private const float CoinsBeforeGate = 1.5f; // behind it they couldn't be seen

    /// <summary>The better gate, or the coins before the other.</summary>
    public static void TwoGates(EraRoad road)
    {
        road.Coins(road.OtherSide, size: 3);
        road.Z += CoinsBeforeGate;
        road.Gates();
    }

    /// <summary>A large gain, or a loss with plenty of coins before it.</summary>
    public static void RedGate(EraRoad road)
    {
        road.Coins(road.OtherSide, size: 6);
        road.Z += CoinsBeforeGate;
        road.Gates(1.5f, -1);
    }

    /// <summary>A large gain behind boards that throw back a crowd too weak to break them.</summary>
    public static void Boards(EraRoad road) => road.Gates(1.5f, better: new LockedGateSpawnData
    {
        MaxHealth = road.CountHits(1),
        lockedGateType = road.Pick(LockedGateType.Brick, LockedGateType.Wood),
    });

    /// <summary>A modest gain, or one that is rolled anew in every run.</summary>
    public static void Gamble(EraRoad road)
    {
        var gamble = road.Gates().Better;
        gamble.IsRandomValue = true;
        gamble.RandomValueRange = new Vector2(road.GetValue(0.1f), road.GetValue(2));
    }

    /// <summary>A gate that only a crowd gets that follows it.</summary>
    public static void SlidingGate(EraRoad road) =>
        road.Gate(UpgradeType.FireRate, 1, side: 0).Sweep(EraRoad.GateX, 2.7f, fromLeft: road.Side < 0);

    /// <summary>Little time to read them.</summary>
    public static void RisingGates(EraRoad road)
    {
        var (better, other) = road.Gates();
        better.Emerge();
        other.Emerge();
    }

    /// <summary>The slow belt gives time to shoot the gate behind it; the fast one rushes into the other.</summary>
    public static void Belts(EraRoad road)
    {
        road.Add(new ConveyorSpawnData { ConveyorType = ConveyorType.Backward }, road.Side * 2.9f);
        road.Add(new ConveyorSpawnData { ConveyorType = ConveyorType.Forward }, road.OtherSide * 2.9f);
        road.Z += 7;
        road.Gates();
    }

    /// <summary>The best gate in the game, behind guards.</summary>
    public static void DoubleShot(EraRoad road)
    {
        road.Guard(road.Side * 1.8f);
        road.Guard(road.Side * 3.4f);
        road.Z += 4;
        road.Add(new DoubleShotGateSpawnData(), road.Side * 2.9f);
        road.Loot(road.OtherSide);
    }
}
