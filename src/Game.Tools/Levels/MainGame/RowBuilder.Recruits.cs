using Game.Levels;
using Game.Player;

namespace Game.Tools;

// Rows with time machines. They lie at the road's edges, so the crowd only grows for a player who steers.
internal sealed partial class RowBuilder
{
    private const int VeteranLevel = 3;

    private TimeMachineSpawnData Machine(float x, int humanLevel = 0)
    {
        _recruitRows += humanLevel == 0 ? 1 : 0;
        return road.Add(new TimeMachineSpawnData { HumanLevel = humanLevel }, x);
    }

    /// <summary>Within reach from the middle, so even a player who never steers earns something. Aiming at it levels it up.</summary>
    private void Recruit()
    {
        Machine(_side * 1.7f);
        if (!IsTutorial)
        {
            Coins(-_side * 1.9f);
        }
    }


    private void RecruitOrCoins()
    {
        Machine(_side * (IsTutorial ? GateX : EdgeX));
        Coins(-_side * EdgeX);
    }


    private void RecruitOrLoot()
    {
        Machine(_side * EdgeX);
        Loot(-_side * EdgeX);
    }


    private void RecruitOrGate()
    {
        Machine(_side * EdgeX);
        Gate(MinorUpgrade(), 0.3f, -_side);
    }


    private void GuardedVeterans()
    {
        road.Z -= 1;
        Guard(-_side * 2.5f);
        Guard(-_side * 3.9f);
        road.Z += 3;
        Machine(-_side * EdgeX, VeteranLevel);
        Machine(_side * EdgeX);
    }


    private void ChainedVeterans()
    {
        Locked(Machine(-_side * EdgeX, VeteranLevel), 0.7f);
        Machine(_side * EdgeX);
    }

    /// <summary>The coins lie behind the saw, for a player who cuts in as soon as the crowd has passed it.</summary>
    private void RecruitBesideSaw()
    {
        Saw(-_side);
        Machine(_side * EdgeX);
        road.Z += 6;
        Coins(-_side * EdgeX);
        road.Z -= 4;
    }


    private void DriftingRecruit() => Machine(0).Sweep(EdgeX, road.Rng.Range(2.2f, 3), fromLeft: _side < 0);

    /// <summary>The first hit sends the machine across the road, away from the coins.</summary>
    private void DodgingRecruit()
    {
        Machine(-_side * GateX).MoveOnHit(_side * (GateX + EdgeX), 0, speed: 7);
        road.Z += 2.5f;
        Coins(-_side * EdgeX);
    }

    /// <summary>The coins are visible from afar; the machine appears late on the other side.</summary>
    private void RisingRecruit()
    {
        Machine(_side * EdgeX).Emerge(17);
        Coins(-_side * EdgeX);
    }

    /// <summary>The machine is out of reach until its pedestal is shot away.</summary>
    private void RecruitOnPedestal()
    {
        road.Add(new HexOnWaySpawnData { Health = Math.Min(12, Hits(0.3f)), ShouldCarryOtherSpawnables = true }, _side * 2.8f);
        Machine(_side * 2.8f);
        Coins(-_side * EdgeX);
    }

    /// <summary>A wall forces an early choice: warriors, or a gate. Only for the start of a road, where the crowd fits a lane.</summary>
    private void Fork()
    {
        road.Z -= 3;
        road.Add(new WallSpawnData { Length = 10, Thickness = 0.4f }, 0);
        road.Z += 6;
        Machine(_side * 2.8f);
        Gate(UpgradeType.FireRate, 0.5f, -_side);
    }

    /// <summary>The warriors of all earlier time machines join at the platform. Until then the crowd is tiny, so no hazard may come first.</summary>
    private void Ferry()
    {
        RecruitOrLoot();
        road.Z += 9;
        road.Add(new CollectCrowdGateSpawnData(), 0);
        road.Z -= 2;
    }
}
