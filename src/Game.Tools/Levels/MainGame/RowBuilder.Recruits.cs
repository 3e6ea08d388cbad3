using Game.Levels;
using Game.Player;

namespace Game.Tools;

// Rows with time machines. They lie at the road's edges, so the crowd only grows for a player who steers.
internal sealed partial class RowBuilder
{
    private const float ConsolationX = 1.4f; // a new player who never steers can still buy upgrades
    private const float CrossingDistance = 6; // from one edge to the other
    private const float TwinDistance = 3.5f;

    private TimeMachineSpawnData Machine(float x, int humanLevel = 0)
    {
        crowd.Recruits += humanLevel == 0 ? 1 : 0;
        return road.Add(new TimeMachineSpawnData { HumanLevel = humanLevel }, x);
    }

    /// <summary>Within reach from the middle where that is to be <see cref="IsMiddleFruitful"/>. Aiming at it levels it up.</summary>
    private void Recruit()
    {
        Machine(_side * (IsGentle ? 1.3f : IsMiddleFruitful ? 2.2f : EdgeX));
        if (!IsTutorial)
        {
            CoinsOnTheWay();
        }
    }

    /// <summary>Behind a time machine, on the other side: a player who weaves gets both, and who stays at one edge misses half.</summary>
    private void CoinsOnTheWay()
    {
        road.Z += CrossingDistance;
        Coins(-_side * (eraNumber == 1 ? ConsolationX : EdgeX));
        road.Z -= CrossingDistance;
    }

    private void RecruitOrCoins()
    {
        Machine(_side * (IsGentle ? GateX : EdgeX));
        CoinsOnTheWay();
    }

    private void RecruitOrLoot()
    {
        Sentry(_side * 3);
        Machine(_side * EdgeX);
        Loot(-_side * EdgeX);
    }

    private void RecruitOrGate()
    {
        Sentry(_side * 3);
        Machine(_side * EdgeX);
        Gate(UpgradeType.FireRate, 8, -_side);
    }

    /// <summary>Few good warriors for nothing, or twice as many lesser ones for a crowd that gets past the giants.</summary>
    private void GuardedVeterans()
    {
        road.Z -= 1;
        Giant(_side * 2.5f);
        Giant(_side * 3.9f);
        road.Z += 3;
        Machine(-_side * EdgeX, crowd.VeteranLevel + 1);
        Machine(_side * EdgeX, crowd.VeteranLevel - 1);
        road.Z += TwinDistance;
        Machine(_side * EdgeX, crowd.VeteranLevel - 1);
    }

    /// <summary>Or a small gain for nothing.</summary>
    private void ChainedVeterans()
    {
        Locked(Machine(_side * EdgeX, crowd.VeteranLevel), 0.7f);
        Gate(UpgradeType.FireRate, 7, -_side);
    }

    /// <summary>The coins lie behind the saw.</summary>
    private void RecruitBesideSaw()
    {
        Saw(-_side);
        Machine(_side * EdgeX);
        CoinsOnTheWay();
        road.Z += 2;
    }

    private void DriftingRecruit() => Machine(0).Sweep(EdgeX, road.Rng.Range(2.2f, 3), fromLeft: _side < 0);

    /// <summary>The first hit sends the machine across the road, away from the coins.</summary>
    private void DodgingRecruit()
    {
        Machine(-_side * GateX).MoveOnHit(_side * (GateX + EdgeX), 0, speed: 7);
        road.Z += 2.5f;
        Coins(-_side * EdgeX);
    }

    /// <summary>The machine appears late.</summary>
    private void RisingRecruit()
    {
        Machine(_side * EdgeX).Emerge(17);
        CoinsOnTheWay();
    }

    /// <summary>The machine is out of reach until its pedestal is shot away.</summary>
    private void RecruitOnPedestal()
    {
        road.Add(new HexOnWaySpawnData { Health = Math.Min(12, crowd.Hits(0.3f)), ShouldCarryOtherSpawnables = true }, _side * EdgeX);
        Machine(_side * EdgeX);
        CoinsOnTheWay();
    }

    /// <summary>A wall forces an early choice: warriors, or a gate. It ends just behind them, or nobody could dodge what comes next.</summary>
    private void Fork()
    {
        road.Z -= 3;
        road.Add(new WallSpawnData { Length = 7, Thickness = 0.4f }, 0);
        road.Z += 6;
        Machine(_side * 2.8f);
        Gate(UpgradeType.FireRate, 6, -_side);
    }

    /// <summary>The warriors of all earlier time machines join at the platform. Until then the crowd is tiny.</summary>
    private void Ferry()
    {
        _awaitsFerry = false;
        RecruitOrLoot();
        road.Z += 9;
        road.Add(new CollectCrowdGateSpawnData(), 0);
        road.Z -= 2;
    }
}
