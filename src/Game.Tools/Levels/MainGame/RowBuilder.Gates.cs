using System.Numerics;
using Game.Levels;
using Game.Player;

namespace Game.Tools;

// Rows with gates. Values are given in seconds of the crowd's fire; a gate is under fire for about two seconds.
internal sealed partial class RowBuilder
{
    private const float GateSpacing = 2; // a gate hides the row behind it
    private const float NarrowX = 2.9f, NarrowScale = 0.87f, WideX = 2.1f, WideScale = 1.2f;

    /// <summary>Before the era's scale. The first era forgives; later a red gate costs up to 0.45 shots a second.</summary>
    private float MaxPenalty => eraNumber == 1 ? 60 : 100;

    private float GateValue(float seconds) =>
        MathF.CopySign(Math.Clamp(MathF.Round(ExpectedDamage * MathF.Abs(seconds) / 5) * 5, 5, MaxPenalty), seconds) * scale;

    private GateSpawnData Gate(UpgradeType type, float seconds, int side, float x = GateX, float scale = 1) =>
        road.Add(new GateSpawnData { UpgradeType = type, DisplayValue = GateValue(seconds) }, side * x, scale);

    private (GateSpawnData Main, GateSpawnData Other) Pair(float fireRateSeconds, UpgradeType otherType, float otherSeconds)
    {
        // The better gate is the narrower one: the other reaches across the middle, where a crowd that nobody steers runs.
        var pair = (Gate(UpgradeType.FireRate, fireRateSeconds, _side, NarrowX, NarrowScale), Gate(otherType, otherSeconds, -_side, WideX, WideScale));
        road.Z += GateSpacing;
        return pair;
    }


    private void TwoGoods() => Pair(0.3f, MinorUpgrade(), 1);

    /// <summary>A red fire-rate gate that is worth shooting up, beside a safe but small gain.</summary>
    private void Bargain() => Pair(-0.4f, UpgradeType.Range, 0.1f);

    /// <summary>The red gate's lock keeps it from being shot up in time.</summary>
    private void Trap() => Locked(Pair(0.3f, UpgradeType.FireRate, -2.5f).Other, 1.5f).LockedGateType = LockedGateType.Wood;

    /// <summary>A large gain behind a wall that throws back a crowd too weak to break it. Bricks hide gains, planks hide traps.</summary>
    private void Barricade()
    {
        var gate = new LockedGateSpawnData
        {
            UpgradeType = UpgradeType.FireRate,
            DisplayValue = GateValue(1.5f),
            MaxHealth = Hits(0.9f),
            lockedGateType = LockedGateType.Brick,
        };
        road.Add(gate, _side * GateX);
        Gate(MinorUpgrade(), 0.2f, -_side);
        road.Z += GateSpacing;
    }

    /// <summary>Both values are rolled anew in every run.</summary>
    private void Gamble()
    {
        var (main, other) = Pair(1, UpgradeType.FireRate, 1);
        main.IsRandomValue = true;
        main.RandomValueRange = new Vector2(GateValue(-0.8f), GateValue(1.5f));
        other.IsRandomValue = true;
        other.RandomValueRange = new Vector2(GateValue(-2.5f), GateValue(0.8f));
    }

    /// <summary>A red gate that only turns blue for a crowd that follows it.</summary>
    private void SlidingGate()
    {
        Gate(UpgradeType.FireRate, -0.4f, 0).Sweep(GateX, road.Rng.Range(2, 2.8f), fromLeft: _side < 0);
        road.Z += GateSpacing;
    }

    /// <summary>The red gate backs away when hit, which buys time to shoot it up.</summary>
    private void RetreatingGates()
    {
        Pair(-0.6f, MinorUpgrade(), 0.2f).Main.MoveOnHit(0, 5, speed: 4);
        road.Z += 3;
    }

    /// <summary>Little time to read them.</summary>
    private void RisingGates()
    {
        var (main, other) = Pair(0.6f, UpgradeType.FireRate, -2);
        main.Emerge(18);
        other.Emerge(18);
    }

    /// <summary>The slow belt gives time to shoot up the red gate; the fast one rushes into the blue one.</summary>
    private void Belts()
    {
        road.Z -= 3;
        road.Add(new ConveyorSpawnData { ConveyorType = ConveyorType.Backward }, _side * 2.9f);
        road.Add(new ConveyorSpawnData { ConveyorType = ConveyorType.Forward }, -_side * 2.9f);
        road.Z += 6;
        Pair(-0.6f, MinorUpgrade(), 0.3f);
    }

    /// <summary>The best gate in the game, behind guards.</summary>
    private void DoubleShot()
    {
        road.Z -= 1;
        Guard(_side * 1.8f);
        Guard(_side * 3.4f);
        road.Z += 3;
        road.Add(new DoubleShotGateSpawnData(), _side * 2.9f);
        Loot(-_side * EdgeX);
    }
}
