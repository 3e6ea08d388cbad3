using Engine;
using Game.Core;

namespace Game.Levels;

/// <summary>One layer of cubes of an <see cref="XpTower"/>.</summary>
/// <param name="CubeHealth">The damage that knocks off a cube.</param>
/// <param name="CubeValue">The XP that a cube gives.</param>
internal readonly record struct XpLayer(int CubeHealth, int CubeValue, Color Color)
{
    /// <param name="number">0 for the layer that is the outer one at first.</param>
    /// <param name="eraNumber">Later eras start with a later layer of the table.</param>
    public static XpLayer Get(int number, int eraNumber)
    {
        var settings = XpStationData.Current;
        var layers = settings.Layers;
        int first = Math.Min(eraNumber - 1, layers.Count - 2);
        int value = number < settings.VisibleLayerCount
            ? layers[Math.Min(first + number, layers.Count - 2)].Value
            : GetHealth(number - settings.VisibleLayerCount); // a cube that grows back is worth what the one before it has cost
        return new XpLayer(GetHealth(number), value, layers[(first + number) % layers.Count].Color);

        // As much as a cube of the last but one visible layer is worth. The first layer is as soft in every era.
        int GetHealth(int number) => layers.GetItemInRange((number == 0 ? 0 : first + number) + settings.VisibleLayerCount - 2).Value;
    }
}
