using Game.Core;

namespace Game.Hero;

public sealed class HeroSavedData
{
    public const string HERO_HEX_STRING = "803BEEE04AD96DA5EAB6BD9ADB281146";

    public SerializableGuid HeroKey = SerializableGuid.FromHexString(HERO_HEX_STRING);
    public HeroBuffMultipliers HeroBuffMultipliers = new();

    /// <summary>In the order they were equipped.</summary>
    public List<SerializableGuid> EquippedItemsKeys = [];
    public bool IsActive = true;
}

/// <summary>Hero bonuses from equipped items.</summary>
public sealed class HeroBuffMultipliers
{
    public float Damage;
    public float FireRate;
    public float Range;
    public float Income;
    public float CriticalHitChance;
    public float CriticalHitMultiplier;
}

/// <summary>Crowd bonuses from all collected items.</summary>
public sealed class PassiveBuffs
{
    public float FireRateMultiplier;
    public float RangeMultiplier;
    public float DamageMultiplier;
    public float incomeBaseMultiplier;
    public float CriticalHitChance;
    public float CriticalHitMultiplier;
}
