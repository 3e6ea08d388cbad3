/*
 * Finds the Rarity for a quality by searching the list held in the "rarities" table.
 */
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
        // The first match wins; without one, rarity is null and the result is false.
        rarity = Rarities.Find(candidate => candidate.Quality == quality);
        return rarity != null;
    }
}
