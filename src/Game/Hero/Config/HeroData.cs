using Game.Core;

namespace Game.Hero;

public sealed class HeroData
{
    public SerializableGuid HeroKey;
    public string HeroName = "";

    /// <summary>The run uses only the first row.</summary>
    public List<HeroStats> StatsPerLevel = [];
    public float MaxFireRate = float.MaxValue;
    public float MaxRange = float.MaxValue;
}

public sealed class HeroStats
{
    public float BaseDamage = 1;
    public float BaseFireRate = 1;

    /// <summary>Seconds of flight.</summary>
    public float BaseRange = 10;
}
