using System.Numerics;
using Game.Levels;
using Game.Player;

namespace Game.Tools;

// Rows with gates. Good aim adds about 4 to a gate's value.
internal sealed partial class RowBuilder
{
    private const float GateSpacing = 2; // a gate hides the row behind it
    private const float GuardDistance = 4; // or their health bars would cover the sign

    private GateSpawnData Gate(UpgradeType type, float value, int side) =>
        road.Add(new GateSpawnData { UpgradeType = type, DisplayValue = value }, side * GateX);

    private (GateSpawnData Main, GateSpawnData Other) Pair(float fireRate, UpgradeType otherType, float otherValue)
    {
        var pair = (Gate(UpgradeType.FireRate, fireRate, _side), Gate(otherType, otherValue, -_side));
        road.Z += GateSpacing;
        return pair;
    }

    /// <summary>A faster crowd, or one that shoots further or earns more.</summary>
    private void TwoGoods() => Pair(10, Rival(-_side), 13);

    /// <summary>Teaches what red means.</summary>
    private void Bargain() => Pair(5, UpgradeType.Income, -10);

    /// <summary>Strength for nothing, or more of something else behind planks, which throw back a crowd that doesn't break them.</summary>
    private void PlankedGain()
    {
        var planked = new LockedGateSpawnData { UpgradeType = Rival(-_side), DisplayValue = 16, MaxHealth = crowd.Hits(0.6f), lockedGateType = LockedGateType.Wood };
        Gate(UpgradeType.FireRate, 10, _side);
        road.Add(planked, -_side * GateX);
        road.Z += GateSpacing;
    }

    /// <summary>A large gain behind a wall that throws back a crowd too weak to break it, or a small one for nothing.</summary>
    private void Barricade() => Walled(LockedGateType.Brick, value: 16, seconds: 1, otherValue: 11);

    /// <summary>Like a <see cref="Barricade"/>, but soon broken and worth less.</summary>
    private void Shed() => Walled(LockedGateType.Wood, value: 12, seconds: 0.5f, otherValue: 10);

    private void Walled(LockedGateType type, float value, float seconds, float otherValue)
    {
        road.Add(new LockedGateSpawnData { UpgradeType = UpgradeType.FireRate, DisplayValue = value, MaxHealth = crowd.Hits(seconds), lockedGateType = type }, _side * GateX);
        Gate(Rival(-_side), otherValue, -_side);
        road.Z += GateSpacing;
    }

    /// <summary>A large gain behind guards, or a small one for nothing.</summary>
    private void GuardedGate()
    {
        road.Z -= GuardDistance;
        Guard(_side * 2.2f);
        Guard(_side * 3.6f);
        road.Z += GuardDistance;
        Pair(15, Rival(-_side), 11);
    }

    /// <summary>Fire rate buys veterans.</summary>
    private void Ransom()
    {
        Gate(UpgradeType.FireRate, -4, _side);
        Coins(-_side * EdgeX);
        road.Z += GateSpacing + 2;
        Machine(_side * EdgeX, crowd.VeteranLevel);
    }

    /// <summary>Both values are rolled anew in every run, and either may be the larger.</summary>
    private void Gamble()
    {
        var (main, other) = Pair(1, UpgradeType.Range, 1);
        main.IsRandomValue = true;
        main.RandomValueRange = new Vector2(4, 16);
        other.IsRandomValue = true;
        other.RandomValueRange = new Vector2(4, 16);
    }

    /// <summary>Must be caught.</summary>
    private void SlidingGate()
    {
        Gate(UpgradeType.FireRate, 8, 0).Sweep(GateX, road.Rng.Range(2, 2.8f), fromLeft: _side < 0);
        road.Z += GateSpacing;
    }

    /// <summary>One gate backs away when hit, which buys time to shoot it up.</summary>
    private void RetreatingGates()
    {
        Pair(7, Rival(-_side), 10).Main.MoveOnHit(0, 5, speed: 4);
        road.Z += 3;
    }

    /// <summary>They come into sight when there are three seconds left to choose.</summary>
    private void RisingGates()
    {
        var (main, other) = Pair(9, Rival(-_side), 12);
        main.Emerge(27);
        other.Emerge(27);
    }

    /// <summary>The slow belt gives time to shoot up the gate behind it; the fast one leads to a gate that is larger at first.</summary>
    private void Belts()
    {
        road.Z -= 3;
        road.Add(new ConveyorSpawnData { ConveyorType = ConveyorType.Backward }, _side * 2.9f);
        road.Add(new ConveyorSpawnData { ConveyorType = ConveyorType.Forward }, -_side * 2.9f);
        road.Z += 6;
        Pair(4, Rival(-_side), 10);
    }

    /// <summary>The best gate in the game, behind giants, or veterans for nothing. The first era only gambles.</summary>
    private void DoubleShot()
    {
        if (eraNumber == 1)
        {
            Gamble();
            return;
        }

        Giant(_side * 1.6f);
        Giant(_side * 4.5f); // not before the sign
        road.Z += GuardDistance;
        road.Add(new DoubleShotGateSpawnData(), _side * 3.2f, scale: 0.8f); // out of reach from the middle
        Machine(-_side * EdgeX, crowd.VeteranLevel);
        road.Z += plan.RowDistance; // a gate on which to try them out
        _side = -_side;
        CountGoodSide();
        Pair(8, UpgradeType.Range, 10);
    }
}
