using Engine;

namespace Game.Modes;

public sealed class BossData
{
    public Dictionary<BossType, BossProperties> BossProperties = [];

    /// <summary>Falls back to the first boss.</summary>
    public BossProperties GetBossProperty(BossType type)
    {
        if (BossProperties.TryGetValue(type, out var properties))
        {
            return properties;
        }

        Log.Write($"Boss data is missing for {type}!");
        return BossProperties.Values.First();
    }
}
