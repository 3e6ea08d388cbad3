using Game.Levels;
using Game.Player;

namespace Game.Tools;

// Rows with enemies and hazards. Only the warriors in an enemy's lane hit it, so its health is a fraction of a second's fire.
internal sealed partial class RowBuilder
{
    private const float SentryDistance = 3.5f;
    private const float RunUp = 6; // or the runners would meet the crowd behind the sign of the gate before
    private const int ErasToMeetRunners = 3;
    private const int LastStandPay = 3; // as a multiple of other enemies' cash
    private const float SlalomX = 2.5f; // reaches into the middle
    private const float RoadEdge = 4.9f;
    private const float EnemyX = 3.4f; // meets a crowd that keeps to the edge, whatever its size
    private const float GiantScale = 1.4f;
    private const float WideSawWidth = 4; // covers one half of the road
    private const float TollScale = 0.65f; // leaves room on both sides

    /// <summary>One shot kills a warrior of the level that the crowd usually has by then; the first era's enemies need two.</summary>
    private int EnemyLevel => eraNumber == 1 ? 1 + level / 2 : 6 + level;

    private bool KnowsRunners => eraNumber > ErasToMeetRunners || HasStrongCrowd;

    private EnemySpawnData Shooter(float x, float seconds = 0.3f) => road.Add(
        new EnemySpawnData
        {
            IsRandomEnemyLevel = true,
            RandomEnemyLevelRange = new IntRange { x = EnemyLevel, y = EnemyLevel + 1 },
            EnemyHealth = crowd.Damage(seconds),
            FireRate = 0.6f,
            Range = 0.7f,
            CashValue = (int)(6 * crowd.Scale),
        },
        x);

    private void Guard(float x, float seconds = 0.6f, float scale = 1) =>
        road.Add(new DungeonStandingEnemySpawnData { Level = EnemyLevel, Health = crowd.Damage(seconds) }, x, scale);

    /// <summary>Stands before the best things on the road: he takes more of a crowd that doesn't shoot him in time.</summary>
    private void Giant(float x) => Guard(x, seconds: 3, GiantScale);

    private void Charger(KamikazeType type, float x, float seconds) =>
        road.Add(new DungeonKamikazeEnemySpawnData { KamikazeType = type, Level = EnemyLevel, Health = crowd.Damage(seconds) }, x);

    /// <summary>Stands before something worth having: he falls in time only to a crowd that aims at him from afar.</summary>
    private void Sentry(float x)
    {
        if (eraNumber > 1 && level > 1 && !IsCalm && _keepsSide)
        {
            road.Z -= SentryDistance;
            Shooter(x, seconds: 0.45f);
            road.Z += SentryDistance;
        }
    }

    /// <summary>
    /// Threatens the edge to which the row before has drawn the crowd. A crowd that stays there shoots at enemies until they fall; therefore
    /// every second threat is a saw, and some of the others are red gates.
    /// </summary>
    /// <param name="leavesChoice">The crowd may still return to the same side.</param>
    /// <param name="reachesMiddle">It must cross over.</param>
    /// <param name="hasRedGate">The row has a red gate already, and a second one would leave nothing to choose.</param>
    private void AddEdgeThreat(bool leavesChoice, bool reachesMiddle, bool hasRedGate)
    {
        float distance = leavesChoice ? GuardDistance : 1.5f;
        road.Z -= distance;
        ref int count = ref _side < 0 ? ref _rightThreats : ref _leftThreats;
        int turn = IsDeadly ? count++ % 4 : 1;
        bool isSaw = turn % 2 == 0 || (turn == 1 && threat == RoadThreat.Saw);
        bool isRedGate = turn == 3 && !leavesChoice && !reachesMiddle && !hasRedGate;
        if (isSaw)
        {
            float width = reachesMiddle ? WideSawWidth : SawWidth;
            Saw(-_side, x: RoadEdge - width / 2, width, leavesChoice ? 1 : SawScale); // a tall one would cover the gate's sign
        }
        else if (isRedGate)
        {
            Gate(UpgradeType.FireRate, -9, -_side);
        }
        else
        {
            AddEdgeEnemies(reachesMiddle);
        }

        _safeRows = reachesMiddle ? 0 : _safeRows;
        road.Z += distance;
    }

    private void AddEdgeEnemies(bool reachMiddle)
    {
        var kind = threat == RoadThreat.Shooters && IsDeadly ? threat : RoadThreat.Guards;
        AddEnemies(kind, -_side * EnemyX);
        if (reachMiddle)
        {
            AddEnemies(kind, -_side * EnemyX / 2);
        }
    }

    private void AddMiddleThreat()
    {
        road.Z -= ThreatDistance;
        switch (threat)
        {
            case RoadThreat.Saw:
                Saw(-_side, x: 1.9f);
                break;
            case RoadThreat.Toll when _middleThreats++ % 2 == 1: // costs no warriors, and can't be turned in time
                road.Add(new GateSpawnData { UpgradeType = UpgradeType.FireRate, DisplayValue = -10 }, 0, TollScale);
                break;
            default:
                AddEnemies(threat, 0);
                break;
        }

        _safeRows = 0;
        road.Z += ThreatDistance;
    }

    private void AddEnemies(RoadThreat kind, float x)
    {
        switch (kind)
        {
            case RoadThreat.Pillar:
                road.Add(new HexOnWaySpawnData { Health = eraNumber == 1 ? Math.Min(6, crowd.Hits(0.4f)) : Math.Min(30, crowd.Hits(1.5f)) }, x); // a new player may run into it
                break;
            case RoadThreat.Shooters:
                Shooter(x - 0.7f, seconds: 0.2f).CashValue /= 2; // together they pay like any other
                Shooter(x + 0.7f, seconds: 0.2f).CashValue /= 2;
                break;
            default:
                Guard(x, seconds: 0.8f);
                if (IsDeadly)
                {
                    road.Z -= 1.4f; // one behind the other, so that a large crowd can pass beside them
                    Guard(x, seconds: 0.8f);
                    road.Z += 1.4f;
                }

                break;
        }
    }

    /// <summary>Shooters shoot back, but pay more than the coins on the other side.</summary>
    private void Shooters()
    {
        foreach (float x in (float[])[0.8f, 2.3f, 3.8f])
        {
            Shooter(-_side * x);
        }

        Coins(_side * EdgeX);
    }

    /// <summary>They walk to and fro on one half of the road.</summary>
    private void Patrol()
    {
        for (int i = 0; i < 3; i++)
        {
            Shooter(-_side * (1.4f + 1.2f * i)).Sweep(1, 1.2f + 0.2f * i, fromLeft: i % 2 == 0);
            road.Z += 1;
        }

        Coins(_side * EdgeX);
    }

    /// <summary>The loot is bait.</summary>
    private void Ambush()
    {
        foreach (float x in (float[])[1.3f, 2.6f, 3.9f])
        {
            Shooter(-_side * x).Emerge(27);
        }

        road.Z += 3;
        Coins(-_side * GateX);
    }

    /// <summary>A line across one half of the road, with coins behind it.</summary>
    private void Phalanx()
    {
        foreach (float x in (float[])[0.6f, 2.2f, 3.8f])
        {
            Guard(-_side * x);
        }

        road.Z += 2;
        Shooter(-_side * 0.95f);
        Shooter(-_side * 2.25f);
        Coins(-_side * 3.7f);
    }

    private void Dancers()
    {
        for (int i = 0; i < 4; i++)
        {
            road.Add(new DungeonSidestepEnemySpawnData { Level = EnemyLevel, Health = crowd.Damage(0.15f) }, -_side * 1.5f).Sweep(2.4f, 1.3f + 0.2f * i, i % 2 == 0);
            road.Z += 0.8f;
        }

        Coins(-_side * EdgeX);
    }

    /// <summary>A wedge of runners that home in on the crowd, with fewer ranks in the eras in which the player meets them.</summary>
    private void Stampede()
    {
        int ranks = (HasStrongCrowd ? 2 : 1) + (eraNumber > ErasToMeetRunners ? 1 : 0);
        for (int rank = 0; rank < ranks; rank++)
        {
            Charger(KamikazeType.Runner, _side * 1.5f - (0.7f + rank * 0.9f), 0.05f);
            Charger(KamikazeType.Runner, _side * 1.5f + (0.7f + rank * 0.9f), 0.05f);
            road.Z += 1.2f;
        }
    }

    private void Bombers()
    {
        Charger(KamikazeType.Bomber, _side * 2.4f, 0.1f);
        road.Z += 2;
        Coins(_side * GateX);
    }

    /// <summary>Runners, then a rank whose fall pays well. One edge of the road is free for those who don't want to fight. New players are spared.</summary>
    private void LastStand()
    {
        if (eraNumber == 1)
        {
            road.Z -= plan.RowDistance;
            return;
        }

        road.Z += RunUp;
        foreach (float x in KnowsRunners ? (float[])[-1, 1, 3] : [1])
        {
            Charger(KamikazeType.Runner, -_side * x, 0.02f);
        }

        road.Z += 4;
        foreach (float x in (float[])[0.6f, 2.2f, 3.8f])
        {
            var shooter = Shooter(-_side * x, seconds: 0.12f);
            shooter.CashValue *= LastStandPay;
            shooter.FireRate /= 3; // three at once
        }
    }

    private void Slalom()
    {
        Saw(-_side, SlalomX);
        Coins(_side * GateX);
        road.Z += plan.RowDistance; // a large crowd needs about a second to clear one saw and cross over
        Saw(_side, SlalomX);
        _side = -_side;
    }

    /// <summary>A blunt blade across the whole road throws the crowd back into the shooters' fire.</summary>
    private void Bumper()
    {
        road.Add(new ObstacleSpawnData { Health = 1 }, 0);
        road.Z += 3;
        Shooter(_side * 1.6f);
        Shooter(_side * 3.2f);
    }
}
