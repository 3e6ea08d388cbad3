using System.Numerics;
using Engine;

namespace Game;

/// <summary>A rock full of diamonds: it throws them one by one as it breaks.</summary>
public sealed class DiamondOre : LockableSpawnable
{
    private const int DiamondModels = 10;
    private const int LastTimelineWithKeys = 3;

    private readonly CapsuleCollider _collider = new() { Radius = 1, Height = 3, Center = new(0, 1, 0) };
    private readonly List<SceneObject> _diamondTransforms = [];
    private DiamondOreSpawnData _data = new();
    private bool _isHittable;
    private float _health;
    private float _maxHealth = 1;
    private int _collectedDiamondCount;
    private int _totalDiamondAmountCount;

    public DiamondOre()
    {
        (View.Model, View.Shadow) = (Assets.Get<Model>("ore_rock"), 1.1f);
        Components = [_collider, View];
        for (int i = 0; i < DiamondModels; i++)
        {
            float angle = i * 2.4f;
            float height = 0.5f + i * 0.13f;
            float radius = 0.95f - i * 0.06f;
            var diamond = new SceneObject
            {
                Name = "Diamond",
                LocalPosition = new Vector3(MathF.Cos(angle) * radius, height, MathF.Sin(angle) * radius),
                LocalScale = new Vector3(0.45f),
                Components = [new ModelView { Model = Assets.Get<Model>("diamond") }],
            };
            Add(diamond);
            _diamondTransforms.Add(diamond);
        }
    }

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _data = (DiamondOreSpawnData)spawnData;
        if (!RoadObjectSettings.Instance.Unlocks.IsDiamondOreUnlocked())
        {
            Destroy();
            Active = false;
            return;
        }

        if (ShouldBeKey())
        {
            BecomeKey();
            return;
        }

        _totalDiamondAmountCount = RoadObjectSettings.Instance.Diamonds.DiamondOreRewardAmount;
        _diamondTransforms.Shuffle();
    }

    public override void Init()
    {
        _health = _maxHealth = GameplayRuntimeConfig.Instance.CurrentEra.GetDiamondOreHealth();
        InitMovementAndLock(_data);
        _isHittable = true;
    }

    public override bool IsHittable() => _isHittable;

    public override void ChainUnlockFailed() => Disable();

    protected override void TakeDamage(HitInfo hitInfo)
    {
        _health = MathF.Max(0, _health - hitInfo.Damage);
        ThrowDiamonds(1 - _health / _maxHealth);
        if (_health <= 0)
        {
            Disable();
        }
        else
        {
            HitFeedback.Play();
        }
    }

    /// <summary>What it still holds is lost.</summary>
    protected override void Touched(IPlayer player) => Disable();

    /// <summary>In the first timelines some ores turn out to be keys.</summary>
    private static bool ShouldBeKey() =>
        RoadObjectSettings.Instance.Unlocks.IsFrozenKeyUnlocked() &&
        DataManager.Instance.GetSaveableData<LevelData>().timelineIndex < LastTimelineWithKeys &&
        Dice.Shared.Unit() <= RoadObjectSettings.Instance.Conversion.DiamondOreToFrozenKeyConvertChance;

    private void BecomeKey()
    {
        VaskLogger.Log("Diamond ore is converted to frozen key", LogCategoryType.Default);
        Parent!.Add(new FrozenKey()).Setup(new FrozenKeySpawnData
        {
            position = _data.position, rotation = _data.rotation, scale = _data.scale, spawnableMovementData = _data.spawnableMovementData,
            _keyType = KeyType.Common, IsLocked = _data.IsLocked, IsRandomLockHealth = _data.IsRandomLockHealth, LockHealth = _data.LockHealth,
            RandomLockHealthRange = _data.RandomLockHealthRange,
        });
        Active = false;
        Destroy();
    }

    /// <summary>The k-th of n diamonds leaves when k / n of the health is gone.</summary>
    private void ThrowDiamonds(float progress)
    {
        while (_collectedDiamondCount < _totalDiamondAmountCount &&
            progress >= (_collectedDiamondCount + 1) / (float)_totalDiamondAmountCount - 1e-5f)
        {
            ThrowDiamond();
            _collectedDiamondCount++;
        }
    }

    private void ThrowDiamond()
    {
        var place = WorldPosition + Vector3.UnitY;
        if (_collectedDiamondCount < _diamondTransforms.Count) // it may pay more than it shows
        {
            place = _diamondTransforms[_collectedDiamondCount].WorldPosition;
            _diamondTransforms[_collectedDiamondCount].Active = false;
        }

        var stats = StatsCalculator.Instance;
        float amount = 1 + stats.GetStatMultiplier(StatType.DiamondOreAmountMultiplier, StatSourceFlag.All);
        RunRewards.Earn(CurrencyType.Diamond, amount, RandomSpawnPoint(), CurrencyParticleType.WorldPositionSingle3D);
        if (Dice.Shared.Unit() < stats.GetStat(StatType.DiamondDoubleDropChance, StatSourceFlag.All))
        {
            RunRewards.Earn(CurrencyType.Diamond, amount, RandomSpawnPoint(), CurrencyParticleType.WorldPositionSingle3D);
            RunTexts.ShowDoubled(RandomSpawnPoint());
        }

        AudioManager.Instance.PlayAudio(AudioTypes.DiamondCollect);
    }

    private Vector3 RandomSpawnPoint() =>
        WorldPosition + new Vector3(Dice.Shared.Between(-0.1f, 0.1f), Dice.Shared.Between(2, 3), Dice.Shared.Between(-0.1f, 0.1f));

    private void Disable()
    {
        _isHittable = false;
        _collider.Active = false;
        HitFeedback.Kill();
        this.PlayInteractAnimation(0.3f, 0, () => Active = false);
    }
}
