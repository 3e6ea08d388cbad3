using Engine;
using Game.Core;

namespace Game.Levels;

/// <summary>One layer of cubes of an <see cref="XpTower"/>.</summary>
/// <param name="CubeHealth">The damage that knocks off a cube.</param>
/// <param name="CubeValue">The XP that a cube gives.</param>
internal readonly record struct XpLayer(int CubeHealth, int CubeValue, Color Color)
{
    /// <summary>
    /// With the values 1, 2, 4, 8 and so on in the table, the cubes of the first five layers cost 2, 4, 8, 16 and 32 damage in era 1, and give
    /// 1, 2, 4, 2 and 4 XP. In era 5 they cost 2, 64, 128, 256 and 512, and give 16, 32, 64, 2 and 64.
    /// </summary>
    /// <param name="number">0 for the layer that is the outer one at first.</param>
    public static XpLayer Get(int number, int eraNumber)
    {
        var table = XpStationData.Current.Layers;
        int first = Math.Min(eraNumber - 1, table.Count - 2);
        int value = number < XpStationData.VisibleLayerCount
            ? table[Math.Min(first + number, table.Count - 2)].Value
            : GetHealth(number - XpStationData.VisibleLayerCount); // a layer that grows back is worth what the one before it has cost
        return new XpLayer(GetHealth(number), value, table[(first + number) % table.Count].Color);

        // The first layer is as soft in every era.
        int GetHealth(int layer) => table.GetItemInRange(layer == 0 ? 1 : first + layer + 1).Value;
    }
}
