/*
 * Turns a battle's recipe into the spawn data of one level. Build takes the recipe's groups in
 * order and shuffles the rows within each; Add translates a row into gates, barrels, a wave or the
 * boss. All of them share the road's Z as a cursor: each places its objects there and, except for
 * the boss, moves it on for the next row. They also share one random generator, so an extra draw
 * or a changed order alters everything after it.
 */
using Game.Levels;
using Game.Modes;
using Game.Player;

namespace Game.Tools;

/// <summary>Lays out one battle level: the rows of its <see cref="BattleRecipe"/>, with waves that grow with the level.</summary>
/// <param name="level">From 1.</param>
internal sealed class BattleLevelBuilder(Battle battle, int level)
{
    private const float FirstRowZ = 26, RowGap = 17, GateX = 2.5f, MaxX = 4.2f;

    /// <summary>
    /// Battle 2, level 3 gives 7203, so building the same level again repeats its layout.
    /// </summary>
    private readonly RoadBuilder _road = new(7000 + 100 * battle.BattleId + level) { Z = FirstRowZ };
    private readonly BattleRecipe _recipe = BattleRecipe.For(battle.BattleId);

    /// <summary>Grows with the level; the difficulty multiplier makes later battles harder.</summary>
    private float Toughness => 1 + 0.22f * (level - 1);

    /// <summary>Champions and pets join from the second battle on; waves should be too much for them without a crowd.</summary>
    private float WaveStrength => battle.BattleId switch { 1 => 1, 2 => 2.4f, 3 => 4.3f, _ => 2.8f };

    /// <summary>
    /// The unit for health and upgrade values: a warrior barrel in level 1 has 7 times this, so the
    /// balance holds when the damage changes.
    /// </summary>
    private static float Damage => BattleConfig.Current.WarriorDamage;

    public LevelSpawnData Build()
    {
        foreach (var group in _recipe.Groups)
        {
            var rows = group.ToList();
            while (rows.Count > 0)
            {
                // The last row of a group is taken without a pick.
                var row = rows.Count > 1 ? _road.Pick(rows) : rows[0];
                rows.Remove(row);
                Add(row);
            }
        }

        return _road.Finish();
    }

    private void Add(BattleRow row)
    {
        // The bunker lists LightWave twice, so each gets half: in level 3, 0.5 * (7 + 3) = 5
        // enemies before density.
        float share = 1f / _recipe.CountOf(row);
        // The arms only choose an action, so random numbers are drawn for the chosen row alone.
        // The first level of battle 1 fails the weapon condition and gets a warrior barrel
        // instead. Finale reaches the last two arms, where IsLastLevel counts from 0.
        Action add = row switch
        {
            BattleRow.OpeningGates => () => AddCountGates(5, level == 1 ? 1 : -1),
            BattleRow.CountGates => () => AddCountGates(4 + _road.Rng.NextInt(3), -3 - level),
            BattleRow.GambleGates => () => AddCountGates(3 + _road.Rng.NextInt(4), -6 - 2 * level),
            BattleRow.UpgradeGates => AddUpgradeGates,
            BattleRow.WeaponBarrel when level + battle.BattleId > 2 => () => AddBarrels(CreateWeaponBarrel()),
            BattleRow.WarriorBarrel or BattleRow.WeaponBarrel => () => AddBarrels(CreateWarriorBarrel()),
            BattleRow.BarrelChoice => () => AddBarrels(CreateWarriorBarrel(), CreateWeaponBarrel()),
            BattleRow.Scouts => () => AddWave(share * (3 + level), enemyLevel: 1, health: 0.65f),
            BattleRow.LightWave => () => AddWave(share * (7 + level), enemyLevel: 1, health: Toughness),
            BattleRow.HeavyWave => () => AddWave(share * (10 + level), enemyLevel: 2, health: Toughness),
            _ when battle.IsLastLevel(level - 1) => AddBoss,
            _ => () => AddWave(14 + 2 * level, enemyLevel: 4, health: 0.6f * Toughness),
        };
        add();
    }

    private int PickSide() => _road.Rng.NextInt(2) * 2 - 1;

    private void AddBoss()
    {
        // The cursor stays at the boss afterwards, which works because Finale ends every recipe.
        _road.Z += 6;
        _road.Add(new BattleBossSpawnData { BossType = battle.BossType, Health = 195 * Damage }, 0);
    }

    /// <summary>The worse gate is wider and slightly ahead, so a crowd that stays in the middle gets that one.</summary>
    private void AddCountGates(int better, int worse)
    {
        // With side 1 the worse gate spans -5 to 0.4 and the better one 0.4 to 5, so X 0 belongs
        // to the worse.
        int side = PickSide();
        _road.Add(new BattleCrowdCountGateSpawnData { Value = worse, Width = 5.4f }, -side * 2.3f);
        _road.Z += 0.05f;
        _road.Add(new BattleCrowdCountGateSpawnData { Value = better, Width = 4.6f }, side * 2.7f);
        _road.Z += RowGap;
    }

    private void AddUpgradeGates()
    {
        int side = PickSide();
        // Fire rate starts at zero or a little above, range well below zero, on opposite sides at
        // the same Z.
        foreach (var (type, x, value) in (ReadOnlySpan<(UpgradeType, int, int)>)[(UpgradeType.FireRate, side, _road.Rng.NextInt(8)), (UpgradeType.Range, -side, -12)])
        {
            _road.Add(new GateSpawnData { UpgradeType = type, DisplayValue = value * Damage, CheckDoubleGate = true }, x * GateX).key = nameof(BattleUpgradeGate);
        }

        _road.Z += RowGap;
    }

    private BattleWarriorGateSpawnData CreateWarriorBarrel() => new() { Count = 3 + _road.Rng.NextInt(2), BarrelHealth = (6 + level) * Damage };

    private BattleWeaponGateSpawnData CreateWeaponBarrel() => new() { Level = 4, BarrelHealth = (9 + level) * Damage };

    /// <summary>
    /// A second barrel goes to the other side at the same Z, so the two form a choice.
    /// </summary>
    private void AddBarrels(params BattleBarrelSpawnData[] barrels)
    {
        int side = PickSide();
        foreach (var barrel in barrels)
        {
            _road.Add(barrel, side * _road.Rng.Range(2.6f, 3.3f));
            side = -side;
        }

        _road.Z += RowGap;
    }

    /// <param name="size">The number of enemies at a density of 1.</param>
    private void AddWave(float size, int enemyLevel, float health)
    {
        // Density changes the count but hardly the total health. A heavy wave in battle 2, level 1
        // has size 11: 11 * 0.65 rounds to 7 enemies, each with 2.4 * 11 / 7 = 3.77. A count of 0
        // skips the loop and its division.
        int count = (int)MathF.Round(size * _recipe.Density);
        var shape = _road.Pick(_recipe.Shapes);
        int side = PickSide();
        // Kept apart because the loop overwrites the road's Z for each enemy.
        float z = _road.Z + 3;
        // Integer division makes the ranks: in a Block, enemy 5 stands second in the second rank,
        // 3 deeper. Flanks changes sides halfway while the depth runs on, so the second half
        // stands behind the first.
        for (int i = 0; i < count; i++)
        {
            (float x, float depth) = shape switch
            {
                WaveShape.Block => (side * 1.6f + (i % 4 - 1.5f) * 1.4f, i / 4 * 3f),
                WaveShape.Wedge => ((i % 2 * 2 - 1) * ((i + 1) / 2 % 5) * 0.9f, (i + 1) / 2 * 1.5f),
                WaveShape.Column => (side * 2.8f + (i % 2 - 0.5f) * 1.5f, i / 2 * 1.7f),
                _ => ((i < count / 2 ? side : -side) * 2.8f + (i % 3 - 1) * 1.3f, i / 3 * 2.4f),
            };
            _road.Z = z + depth + _road.Rng.Range(0, 0.4f);
            _road.Add(new BattleEnemySpawnData { Level = enemyLevel, HealthMultiplier = MathF.Round(health * WaveStrength * size / count, 2) }, Math.Clamp(x, -MaxX, MaxX));
        }

        // Z is now that of the last enemy, who stands in the deepest rank, so the gap begins
        // behind the wave however long it is.
        _road.Z += RowGap;
    }
}
