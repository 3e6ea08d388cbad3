using Engine;

namespace Game.Player;

/// <summary>How warriors beyond the levels of their era's table look: clad in metal, and the taller the stronger they are.</summary>
public static class WarriorArmour
{
    /// <summary>The last level with a look from the table.</summary>
    private const int LastPlainLevel = 8;

    private const float GrowthPerDoubling = 0.06f, MaxGrowth = 0.3f;

    /// <summary>Gold, silver, crystal and amethyst: one for each level in turn.</summary>
    private static readonly Color[] _metals = [Color.FromHex("#FFC81E"), Color.FromHex("#DDE8F8"), Color.FromHex("#4FE3FF"), Color.FromHex("#C27BFF")];

    public static ReadOnlySpan<Color> Metals => _metals;

    public static Color? GetMetal(int level) => level > LastPlainLevel ? _metals[(level - LastPlainLevel - 1) % _metals.Length] : null;

    /// <summary>As a multiple of the usual size.</summary>
    public static float GetSize(int level) => 1 + MathF.Min(MaxGrowth, GrowthPerDoubling * MathF.Log2(Math.Max(1, level - LastPlainLevel + 1)));
}
