using System.Diagnostics.CodeAnalysis;
using Engine;

namespace Game.Data;

/// <summary>Maps each quality to its <see cref="Rarity"/>.</summary>
[Table]
public sealed class RarityVisualsConfig
{
    public List<Rarity> Rarities = [];

    public static RarityVisualsConfig Current => Tables.Get<RarityVisualsConfig>("rarities");

    public bool TryGetRarity(RarityQuality quality, [NotNullWhen(true)] out Rarity? rarity)
    {
        foreach (var candidate in Rarities) // Find would allocate a closure for every cell of a scrolling list
        {
            if (candidate.Quality == quality)
            {
                rarity = candidate;
                return true;
            }
        }

        rarity = null;
        return false;
    }
}
