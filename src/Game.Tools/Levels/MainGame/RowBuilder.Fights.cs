using Game.Levels;

namespace Game.Tools;

// Rows with enemies and hazards. Only the warriors in an enemy's lane hit it, so its health is a fraction of a second's fire.
internal sealed partial class RowBuilder
{
    /// <summary>From level 5 on, one shot kills a fresh warrior; the first era stays below that.</summary>
    private int EnemyLevel => eraNumber == 1 ? 1 + level / 3 : 4 + level / 2;

    private EnemySpawnData Shooter(float x) => road.Add(
        new EnemySpawnData
        {
            IsRandomEnemyLevel = true,
            RandomEnemyLevelRange = new IntRange { x = EnemyLevel, y = EnemyLevel + 1 },
            EnemyHealth = Damage(0.3f),
            FireRate = 0.9f,
            Range = 0.7f,
            CashValue = (int)(6 * scale),
        },
        x);

    private void Guard(float x) => road.Add(new DungeonStandingEnemySpawnData { Level = EnemyLevel, Health = Damage(0.35f) }, x);

    private void Charger(KamikazeType type, float x, float seconds) =>
        road.Add(new DungeonKamikazeEnemySpawnData { KamikazeType = type, Level = EnemyLevel, Health = Damage(seconds) }, x);

    /// <summary>Shooters pay coins but shoot back; the other side is safe and empty.</summary>
    private void Shooters()
    {
        foreach (float x in (float[])[0.8f, 2.3f, 3.8f])
        {
            Shooter(_side * x);
        }
    }


    private void Patrol()
    {
        for (int i = 0; i < 3; i++)
        {
            Shooter(_side * (i - 0.5f) * 1.6f).Sweep(1.6f, 1.6f + 0.3f * i, fromLeft: i % 2 == 0);
            road.Z += 1;
        }
    }

    /// <summary>The loot is bait.</summary>
    private void Ambush()
    {
        foreach (float x in (float[])[0.4f, 1.9f, 3.4f])
        {
            Shooter(_side * x).Emerge(20);
        }

        road.Z += 3;
        Coins(_side * GateX);
    }

    /// <summary>A line across the road that is open at one end, with coins behind its closed end.</summary>
    private void Phalanx()
    {
        foreach (float x in (float[])[0.3f, 1.6f, 2.9f, 4.2f])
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
            road.Add(new DungeonSidestepEnemySpawnData { Level = EnemyLevel, Health = Damage(0.25f) }, -_side * 1.5f).Sweep(2.4f, 1.3f + 0.2f * i, i % 2 == 0);
            road.Z += 0.8f;
        }

        Coins(-_side * EdgeX);
    }

    /// <summary>A wedge of runners that home in on the crowd.</summary>
    private void Stampede()
    {
        for (int rank = 0; rank < (level < 4 ? 2 : 3); rank++)
        {
            Charger(KamikazeType.Runner, _side * 1.5f - (0.7f + rank * 0.9f), 0.05f);
            Charger(KamikazeType.Runner, _side * 1.5f + (0.7f + rank * 0.9f), 0.05f);
            road.Z += 1.2f;
        }
    }


    private void Bombers()
    {
        Charger(KamikazeType.Bomber, _side * 1.6f, 0.2f);
        Charger(KamikazeType.Bomber, _side * 3.2f, 0.2f);
        road.Z += 2;
        Coins(_side * GateX);
    }


    private void Slalom()
    {
        Saw(-_side);
        Coins(_side * GateX);
        road.Z += RowDistance; // a large crowd needs about a second to clear one saw and cross over
        Saw(_side);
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
