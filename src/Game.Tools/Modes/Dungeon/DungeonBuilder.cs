/*
 * Generates a dungeon level's spawn data by moving a cursor, _road.Z, along the road and adding
 * records at it. Build picks five traps and three fights, then Row places them one after another
 * and adds the gap to the next. The placing methods take no arguments: they read _side for the
 * lane and _stretch for the strength, and may advance the cursor themselves. All random draws come
 * from one generator seeded by dungeon and level, so an added or reordered draw changes everything
 * placed after it.
 */
using Engine;
using Game.Levels;
using Game.Modes;
using Game.Player;

namespace Game.Tools;

/// <summary>
/// Lays out one dungeon level: three stretches, each a platform of recruits followed by traps and a fight.
/// The crowd's speed is constant, so timed traps are placed to strike just as it arrives.
/// </summary>
internal sealed class DungeonBuilder(Dungeon dungeon, int level)
{
    private const float FirstRowZ = 32, RowGap = 21;
    private const float SpikeInterval = 0.3f; // short enough that of two beds, one is down while the other is up
    private const float BombGap = 8;

    private readonly RoadBuilder _road = new() { Z = FirstRowZ };
    private readonly Rng _rng = new(7000 + dungeon.DungeonId * 10 + level);
    /// <summary>
    /// Turns road distance into arrival time: a row at Z is reached Z / _speed seconds after
    /// leaving Z 0.
    /// </summary>
    private readonly float _speed = PlayerMovementSettings.Current.data.playerSpeed;
    private readonly float _scale = dungeon.Era.WarriorTypeData.GetWarriorType(0).Damage;
    /// <summary>
    /// Either 1 or -1, the sign of the x that the next object gets. Row may flip it before placing,
    /// and several placing methods flip it after each object.
    /// </summary>
    private int _side = dungeon.DungeonId % 2 == 0 ? 1 : -1;
    /// <summary>
    /// The loop variable of Build, kept as a field because Platform, EnemyHealth, AddEnemy and
    /// Sidesteppers read it. Runs from 0 to 2.
    /// </summary>
    private int _stretch;

    /// <summary>Rises with every level, and by one more in each later dungeon.</summary>
    private int Intensity => level + dungeon.DungeonId - 1;

    /// <summary>Enemies grow along the road, as the crowd does.</summary>
    private int EnemyHealth => (int)(_scale * (0.8f + 0.2f * level) * (1 + _stretch * 1.25f));

    public LevelSpawnData Build()
    {
        // The loop takes one trap in the first stretch and two in each later one, five in all. A
        // shorter list in PickTraps would make Dequeue throw.
        var traps = new Queue<Action>(PickTraps());
        var fights = PickFights();
        for (_stretch = 0; _stretch < fights.Length; _stretch++)
        {
            Row(Platform);
            Row(traps.Dequeue());
            Row(fights[_stretch]);
            if (_stretch > 0)
            {
                Row(traps.Dequeue());
            }
        }

        return _road.Finish((SectionType.Dungeon, _road.Z + 4));
    }

    /// <summary>
    /// Intensity 1 occurs only in level 1 of dungeon 1; intensity 2 in its level 2 and in level 1
    /// of dungeon 2. The third case is therefore level 1 from dungeon 3 on.
    /// </summary>
    private Action[] PickTraps() => Shuffle(Intensity switch
    {
        1 => [Spikes, Hammers, Spikes, Hammers, StandingRollers],
        2 => [Spikes, Hammers, SlidingRoller, StandingRollers, Hammers],
        _ when level == 1 => [Spikes, Hammers, SlidingRoller, StandingRollers, Minefields],
        _ => [AlternatingSpikes, Hammers, SlidingRoller, Minefields, level == 2 ? StandingRollers : Minefields],
    });

    /// <summary>
    /// The first fight is fixed. In levels 2 and 3 the other two are shuffled, so either may land
    /// in the last, stronger stretch.
    /// </summary>
    private Action[] PickFights() => level switch
    {
        1 => [Guards, dungeon.DungeonId > 1 ? Sidesteppers : Guards, dungeon.DungeonId > 2 ? Kamikazes : GuardsWithBarrel],
        2 => [GuardsWithBarrel, .. Shuffle([Sidesteppers, dungeon.DungeonId > 1 ? Archers : Guards])],
        _ => [GuardsWithBarrel, .. Shuffle([Kamikazes, dungeon.DungeonId % 2 == 1 ? Archers : Sidesteppers])],
    };

    private Action[] Shuffle(Action[] rows) => [.. rows.OrderBy(_ => _rng.NextFloat())];

    private void Row(Action place)
    {
        _side = _rng.NextFloat() < 0.75f ? -_side : _side;
        place();
        // The gap counts from wherever the placing method left the cursor, so long rows do not run
        // into the next one.
        _road.Z += RowGap + _rng.Range(0, 3);
    }

    private void Platform()
    {
        _road.Add(new TimeMachineGateSpawnData { WarriorCount = 1, HealthMultiplier = (1 + _stretch) / 4f }, _side * 2.6f);
        // From the second stretch on, a roller stands on the side opposite the platform, except in
        // the very first level.
        if (_stretch > 0 && Intensity > 1)
        {
            _road.Add(new RollerObstacleSpawnData(), -_side * 3.7f);
        }
    }

    private void Spikes() => AddSpikes(_side * 1.9f, phase: 0);

    private void AlternatingSpikes()
    {
        AddSpikes(_side * 2.45f, phase: 0);
        AddSpikes(-_side * 2.45f, phase: 0.5f);
    }

    /// <param name="phase">The fraction of a cycle by which the thrust misses the crowd.</param>
    private void AddSpikes(float x, float phase)
    {
        const float ThrustMiddle = SpikeObstacle.IndicatorLiftDuration + SpikeObstacle.IndicatorStayDuration + SpikeObstacle.SpikeAttackDuration / 2;
        float cycle = SpikeObstacle.GetCycleSeconds(SpikeInterval);
        // Solves for the start delay that puts the middle of a thrust at the arrival time. With
        // arrival at 10 s, the middle 1 s into a cycle of 4 s and phase 0, the delay is 9 % 4 = 1,
        // and thrusts peak at 2, 6 and 10 s. Phase 0.5 gives 11 % 4 = 3, so they peak at 8 and 12
        // s instead.
        float delay = (_road.Z / _speed - ThrustMiddle + phase * cycle) % cycle;
        _road.Add(new SpikeObstacleSpawnData { StartDelay = MathF.Round(delay, 2), IntervalDelay = SpikeInterval }, x);
    }

    private void Hammers()
    {
        float stride = HammerObstacle.CycleSeconds * _speed;
        // Snaps to the nearest whole number of swing cycles, so that each hammer meets the crowd
        // at the same point of its swing. The subtracted stride is added back by the loop's first
        // pass: with a stride of 10, Z 47 becomes 40 and the hammers stand at 50 and 60.
        _road.Z = MathF.Round(_road.Z / stride) * stride - stride;
        for (int i = 0; i < (Intensity > 1 ? 2 : 1); i++, _side = -_side)
        {
            _road.Z += stride;
            _road.Add(new HammerObstacleSpawnData { HammerObstacleType = _side > 0 ? HammerObstacleType.Right : HammerObstacleType.Left }, _side * 8);
        }
    }

    /// <summary>A slalom that blocks the middle twice.</summary>
    private void StandingRollers()
    {
        _road.Add(new RollerObstacleSpawnData(), _side * 1.1f);
        _road.Add(new RollerObstacleSpawnData(), _side * 3.9f);
        _road.Z += 13;
        _road.Add(new RollerObstacleSpawnData(), -_side * 1.1f);
        _road.Add(new RollerObstacleSpawnData(), -_side * 3.9f);
    }

    private void SlidingRoller() => Slide(_road.Add(new RollerObstacleSpawnData(), _side * 2.3f), 1.6f, _rng.Range(1.3f, 1.9f));

    private void Minefields()
    {
        for (int i = 0; i < (level == 3 ? 3 : 2); i++, _side = -_side)
        {
            _road.Z += i == 0 ? 0 : 14;
            _road.Add(new MinefieldSpawnData { ExplosiveRadius = 2.6f, TriggerDistance = 16, ExplosionDelay = 0.45f }, _side * 1.9f);
        }
    }

    private void Guards()
    {
        for (int i = -2; i <= 2; i++)
        {
            // The two odd positions stand 2 further back, which makes the line a zigzag without
            // moving the cursor.
            AddEnemy(new DungeonStandingEnemySpawnData(), i * 1.9f).position.Z += Math.Abs(i) % 2 * 2;
        }
    }

    /// <summary>Two ranks, too many to shoot one by one.</summary>
    private void GuardsWithBarrel()
    {
        _road.Add(new ExplosiveBarrelSpawnData { Health = 3 * EnemyHealth, Radius = 5.5f }, _side * 1.9f, scale: 1.5f);
        _road.Z += 2;
        Guards();
        _road.Z += 2.5f;
        // Four enemies at x -2.85, -0.95, 0.95 and 2.85, behind the gaps of the five in front.
        for (int i = -2; i < 2; i++)
        {
            AddEnemy(new DungeonStandingEnemySpawnData(), i * 1.9f + 0.95f);
        }
    }

    private void Sidesteppers()
    {
        for (int i = 0; i < 3 + _stretch; i++, _side = -_side, _road.Z += 2.5f)
        {
            // Slide reads _side too, so it must run before the loop flips it; neighbours then
            // start from opposite sides.
            Slide(AddEnemy(new DungeonSidestepEnemySpawnData(), _side * 1.4f), 2.6f, _rng.Range(1.8f, 2.8f));
        }
    }

    /// <summary>The bomb comes last and alone, so that there is time to shoot its carrier down.</summary>
    private void Kamikazes()
    {
        _road.Z += 8;
        for (int i = 0; i < 3; i++, _side = -_side, _road.Z += 3)
        {
            AddEnemy(new DungeonKamikazeEnemySpawnData(), _side * (3 - i * 0.8f));
        }

        _road.Z += BombGap;
        var bomber = new DungeonKamikazeEnemySpawnData { KamikazeType = KamikazeType.Bomber };
        AddEnemy(bomber, _side * 0.6f);
        // Halved only now, because AddEnemy overwrites Health.
        bomber.Health /= 2;
    }

    private void Archers()
    {
        Guards();
        _road.Z += 5;
        foreach (float x in (float[])[-2.85f, 2.85f])
        {
            // Built by hand, since AddEnemy takes only ContactEnemySpawnData. Health still follows
            // the stretch, but the level stays 1.
            _road.Add(new EnemySpawnData { key = nameof(DungeonEnemy), EnemyLevel = 1, EnemyHealth = EnemyHealth, FireRate = 0.8f, Range = 0.6f, CashValue = 0 }, x);
        }
    }

    private SpawnData AddEnemy(ContactEnemySpawnData enemy, float x)
    {
        _road.Add(enemy, x);
        enemy.Level = 1 + _stretch * 3;
        enemy.Health = EnemyHealth;
        return enemy;
    }

    private void Slide(SpawnData record, float reach, float seconds) => record.Sweep(reach, MathF.Round(seconds, 2), fromLeft: _side < 0);
}
