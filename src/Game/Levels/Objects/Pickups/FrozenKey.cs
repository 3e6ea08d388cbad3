using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Levels;

/// <summary>A key collected by shooting its ice block. A common key has a chance to upgrade to a rare one.</summary>
public sealed class FrozenKey : LockableSpawnable
{
    private const float KeyHeight = 1;

    private readonly WorldProgressBar _healthBar = new(length: 1.8f, width: 0.2f, Color.FromHex("#4CD0FF"), tilt: 35) { LocalPosition = new(0, 0.7f, -1.4f) };
    private readonly IceBlock _ice = new();
    private KeyType _type;
    private float _health;
    private float _maxHealth;

    public FrozenKey()
    {
        View.ShadowRadius = 1;
        Components = [new CapsuleCollider { Radius = 1.1f, Height = 3, Center = new(0, 1, 0) }, View];
        Children = [_ice, _healthBar];
    }

    private static Era Era => GameplayRuntimeConfig.CurrentEra;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _type = spawnData is FrozenKeySpawnData key ? key._keyType : KeyType.Common; // the record may be that of a diamond ore
        RefreshKeyVisuals();
        Active = RoadObjectSettings.Current.Unlocks.IsFrozenKeyUnlocked();
    }

    public override void Init()
    {
        _health = _maxHealth = _type == KeyType.Rare ? Era.FrozenRareKeyHealth : Era.GetFrozenCommonKeyHealth();
        base.Init();
    }

    protected override void TakeDamage(float damage)
    {
        _ice.Crack();
        _health -= damage;
        if (_health <= 0)
        {
            Break();
            return;
        }

        _healthBar.FillTo(_health / _maxHealth);
        if (HitFeedback.Play())
        {
            _ice.Jolt();
        }
    }

    protected override void Remove()
    {
        base.Remove();
        _healthBar.Active = false;
    }

    private void RefreshKeyVisuals() => View.Model = Assets.Get<Model>(_type == KeyType.Rare ? "key_rare" : "key_common");

    private void Break()
    {
        var position = WorldPosition + new Vector3(0, KeyHeight, 0);
        if (_type == KeyType.Common && StatsCalculator.Instance.RollChanceInclusive(StatType.ConvertToEpicKeyChance))
        {
            _type = KeyType.Rare;
            RunFloatingTexts.ShowKeyUpgraded(position);
            RefreshKeyVisuals();
        }

        RunRewards.Grant(_type.AsCurrencyType(), 1, position, CurrencyParticleType.WorldPositionSingle3D);
        RunEffects.Current.IceBroken.Take(position);
        RunSounds.Current.BlockBroken.Play();
        Remove();
    }
}

public static class KeyTypeUtils
{
    public static CurrencyType AsCurrencyType(this KeyType keyType) => keyType switch
    {
        KeyType.Common => CurrencyType.CommonKey,
        KeyType.Rare => CurrencyType.RareKey,
        _ => throw new ArgumentOutOfRangeException(nameof(keyType), keyType, null),
    };
}
