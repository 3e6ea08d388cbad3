using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Levels;

/// <summary>A rock that drops diamonds one at a time as it takes damage.</summary>
public sealed class DiamondOre : LockableSpawnable
{
    private const int DiamondModelCount = 10;
    private const int LastTimelineWithKeys = 3;

    private readonly List<SceneObject> _diamondTransforms = [];
    private float _health;
    private float _maxHealth;
    private int _collectedDiamondCount;

    public DiamondOre()
    {
        View.Model = Assets.Get<Model>("ore_rock");
        View.ShadowRadius = 1.1f;
        Components = [new CapsuleCollider { Radius = 1, Height = 3, Center = new(0, 1, 0) }, View];
        for (int i = 0; i < DiamondModelCount; i++)
        {
            float angle = i * 2.4f;
            float height = 0.5f + i * 0.13f;
            float radius = 0.95f - i * 0.06f;
            var diamond = new SceneObject
            {
                Name = "Diamond",
                LocalPosition = new Vector3(MathF.Cos(angle) * radius, height, MathF.Sin(angle) * radius),
                LocalScale = new Vector3(0.9f),
                Components = [new ModelView { Model = Assets.Get<Model>("diamond") }],
            };
            Add(diamond);
            _diamondTransforms.Add(diamond);
        }
    }

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        Active = RoadObjectSettings.Current.Unlocks.IsDiamondOreUnlocked() && !TryConvertToKey();
        if (Active)
        {
            _diamondTransforms.Shuffle();
        }
    }

    public override void Init()
    {
        _health = _maxHealth = GameplayRuntimeConfig.CurrentEra.GetDiamondOreHealth();
        base.Init();
    }

    protected override void TakeDamage(float damage)
    {
        _health = MathF.Max(0, _health - damage);
        DropDiamonds(1 - _health / _maxHealth);
        if (_health <= 0)
        {
            _diamondTransforms.ForEach(static diamond => diamond.Active = false);
            Remove();
        }
        else
        {
            HitFeedback.Play();
        }
    }

    /// <summary>In the first timelines, an ore has a chance to spawn as a frozen key instead.</summary>
    private bool TryConvertToKey()
    {
        if (!RoadObjectSettings.Current.Unlocks.IsFrozenKeyUnlocked() ||
            LevelData.Current.timelineIndex >= LastTimelineWithKeys ||
            Rng.Shared.NextFloat() > RoadObjectSettings.Current.Conversion.DiamondOreToFrozenKeyConvertChance)
        {
            return false;
        }

        VaskLogger.Log("Diamond ore is converted to frozen key", LogCategoryType.Default);
        Parent!.Add(new FrozenKey()).Setup(Data);
        return true;
    }

    /// <summary>Diamond k of n drops once k / n of the health is lost.</summary>
    private void DropDiamonds(float progress)
    {
        int total = RoadObjectSettings.Current.Diamonds.DiamondOreRewardAmount;
        while (_collectedDiamondCount < total && progress >= (_collectedDiamondCount + 1) / (float)total - 1e-5f)
        {
            DropDiamond();
            _collectedDiamondCount++;
        }
    }

    private void DropDiamond()
    {
        var diamond = _diamondTransforms.GetItemInRange(_collectedDiamondCount); // the reward may exceed the number of models
        diamond.Active = false;
        float amount = 1 + StatsCalculator.Instance.GetStatMultiplier(StatType.DiamondOreAmountMultiplier, StatSourceFlag.All);
        RunRewards.GrantDiamonds(amount, () => RunRewards.RandomPointAbove(this));
        RunEffects.Current.Diamond.Take(diamond.WorldPosition);
        AudioManager.Instance.PlayAudio(AudioTypes.DiamondCollect);
    }
}
