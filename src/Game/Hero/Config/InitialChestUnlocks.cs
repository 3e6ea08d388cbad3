using Game.Data;

namespace Game.Hero;

/// <summary>The fixed results of a chest's first openings.</summary>
public sealed class InitialChestUnlocks
{
    public ChestData ChestData = null!;
    public List<Drop> Items = [];

    public sealed class Drop
    {
        public HeroItemV2 Item = null!;

        /// <summary>Unidentified leaves this opening to chance.</summary>
        public RarityQuality Quality;
    }
}
