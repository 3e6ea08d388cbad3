using Engine;
using Game.Levels;
using Game.Modes;
using Game.Player;

namespace Game.Tools;

/// <summary>Lays out one battle level: the beats of its <see cref="BattleRecipe"/>, with waves that grow with each beat and level.</summary>
/// <param name="level">From 1.</param>
internal sealed class BattleLevelBuilder(Battle battle, int level)
{
    private const float FirstOfferZ = 24, OfferGap = 13, WaveGap = 16, PrizeX = 3, BarrelX = 3.8f, GateScale = 0.8f, MaxX = 4.2f;
    private const int StrongLevel = 4;
    private const float LossGap = 22; // whoever had to dodge needs time for the next offer
    private const float LostShare = 0.4f;
    private const int FirstWarriors = 8; // for whoever has bought none
    private const int MinWarriors = 3;
    private const int BossGuards = 20;
    private const float LossX = 1.9f, LossWidth = 7; // the red gate reaches over the middle of the road
    private const float GiantShare = 0.3f; // of a wave, at its end
    private const float MaxGiantHealth = 2000, MaxGiantScale = 1.7f;
    private const float EarlyHorde = 0.55f; // while a few enemies who get through would end the battle

    private readonly RoadBuilder _road = new() { Z = FirstOfferZ };
    private readonly Rng _rng = new(7000 + 100 * battle.BattleId + level);
    private readonly BattleRecipe _recipe = BattleRecipe.For(battle.BattleId);
    private int _beat;
    private int _lossSide = level % 2 == 0 ? 1 : -1;

    /// <summary>The warriors that a player has who takes one prize of each offer.</summary>
    private float ExpectedCrowd => 12 + 5 * _beat;

    /// <summary>Of one of the first level.</summary>
    private float EnemyHealth => battle.Era.WarriorTypeData.GetWarriorType(0).Health;

    /// <summary>Each level adds 1 to a warrior's damage, which cards and gear have raised by the second battle.</summary>
    private int WeaponLevel => 1 + (int)battle.Era.WarriorTypeData.GetWarriorTypeDamage(0) * (battle.BattleId == 1 ? 1 : 5);

    public LevelSpawnData Build()
    {
        foreach (var group in _recipe.Groups)
        {
            var beats = group.ToList();
            while (beats.Count > 0)
            {
                var beat = beats.Count > 1 ? beats[_rng.NextInt(beats.Count)] : beats[0];
                beats.Remove(beat);
                Add(beat);
                _beat++;
            }
        }

        return _road.Finish();
    }

    private void Add(BattleBeat beat)
    {
        int side = beat.First == BattlePrize.Loss ? _lossSide = -_lossSide : PickSide();
        float strength = (3 + ExpectedCrowd) * (0.4f + 0.7f * _beat); // in enemies of the first level
        float health = _recipe.Waves[level - 1] * strength;
        AddPrize(beat.First, side, strength);
        AddPrize(beat.Second, -side, strength);
        _road.Z += beat.First == BattlePrize.Loss ? LossGap : OfferGap;
        switch (beat.Wave)
        {
            case BattleWave.Finale when battle.IsLastLevel(level - 1):
                AddWave(BossGuards, 0.3f * health, enemyLevel: 1);
                _road.Add(new BattleBossSpawnData { BossType = battle.BossType, Health = MathF.Round(1.3f * health * EnemyHealth) }, 0);
                break;
            case BattleWave.Squad:
                AddWave(1 + 0.35f * ExpectedCrowd, health, StrongLevel);
                break;
            case BattleWave.Horde:
                float size = _beat < 2 ? EarlyHorde : 1;
                AddWave(size * (2 + 1.1f * ExpectedCrowd), size * health, enemyLevel: 1);
                break;
            case BattleWave.Finale:
                AddWave(2 + 1.5f * ExpectedCrowd, 1.5f * health, enemyLevel: 1);
                break;
        }
    }

    private int PickSide() => _rng.NextInt(2) * 2 - 1;

    private void AddPrize(BattlePrize prize, int side, float strength)
    {
        int warriors = _beat == 0 ? FirstWarriors : MinWarriors + _rng.NextInt(5);
        float barrelHealth = MathF.Round(0.75f * _recipe.Barrels * strength * EnemyHealth);
        SpawnData data = prize switch
        {
            BattlePrize.Warriors => new BattleCrowdCountGateSpawnData { Value = warriors, Width = 4.6f },
            BattlePrize.Loss => new BattleCrowdCountGateSpawnData { Value = -(int)MathF.Round(LostShare * ExpectedCrowd), Width = LossWidth },
            BattlePrize.Recruits => new BattleWarriorGateSpawnData { Count = (int)MathF.Round(1.5f * warriors), BarrelHealth = barrelHealth },
            BattlePrize.FireRate => CreateUpgrade(UpgradeType.FireRate),
            BattlePrize.ShotRange => CreateUpgrade(UpgradeType.Range),
            _ => new BattleWeaponGateSpawnData { Level = WeaponLevel, BarrelHealth = barrelHealth },
        };
        bool isBarrel = data is BattleBarrelSpawnData;
        _road.Add(data, side * (isBarrel ? BarrelX : prize == BattlePrize.Loss ? LossX : PrizeX), isBarrel ? 1 : GateScale); // nobody breaks barrels from the middle of the road
    }

    private GateSpawnData CreateUpgrade(UpgradeType type) =>
        new() { key = nameof(BattleUpgradeGate), UpgradeType = type, DisplayValue = battle.GateData.dividers[type] * (1 + _rng.NextInt(3)) / 20 };

    /// <param name="health">Of all enemies together, as a multiple of one of the first level.</param>
    private void AddWave(float size, float health, int enemyLevel)
    {
        int count = (int)MathF.Round(size * _recipe.Density);
        float share = health / count * EnemyHealth / battle.Era.WarriorTypeData.GetWarriorType(enemyLevel - 1).Health;
        var shape = _recipe.Shapes[_rng.NextInt(_recipe.Shapes.Length)];
        int side = PickSide();
        float z = _road.Z;
        for (int i = 0; i < count; i++)
        {
            (float x, float depth) = shape switch
            {
                WaveShape.Block => (side * 1.6f + (i % 4 - 1.5f) * 1.4f, i / 4 * 2.2f),
                WaveShape.Wedge => ((i % 2 * 2 - 1) * ((i + 1) / 2 % 5) * 0.9f, (i + 1) / 2 * 1.3f),
                WaveShape.Column => (side * 2.8f + (i % 2 - 0.5f) * 1.5f, i / 2 * 1.6f),
                _ => ((i < count / 2 ? side : -side) * 2.8f + (i % 3 - 1) * 1.3f, i / 3 * 2f),
            };
            _road.Z = z + depth + _rng.Range(0, 0.4f);
            float giant = MathF.Max(0, 1 - (count - 1 - i) / (GiantShare * count)); // 1 for the last one
            _road.Add(
                new BattleEnemySpawnData { Level = enemyLevel, HealthMultiplier = MathF.Round(share * MathF.Pow(MaxGiantHealth, giant), 2) },
                Math.Clamp(x, -MaxX, MaxX),
                float.Lerp(enemyLevel == 1 ? 1 : 1.3f, MaxGiantScale, giant));
        }

        _road.Z += WaveGap;
    }
}
