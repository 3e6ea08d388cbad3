using Engine;

namespace Game.Levels;

/// <summary>
/// The time of day, the weather and the order of the scenery on one road. It colours the land only: the crowd and whatever it meets stay as
/// bright as at noon.
/// </summary>
public sealed class RoadLook
{
    /// <summary>Everything as the era's theme has it.</summary>
    public static readonly RoadLook Noon = new();

    /// <summary>Only tells the table's rows apart.</summary>
    public string Name = "";

    /// <summary>Multiplies the colours of the land.</summary>
    public Color Light = Color.White;

    public Color SkyTop = Color.White;
    public Color Horizon = Color.White;

    /// <summary>How much of the era's own sky these colours replace, from 0 to 1.</summary>
    public float SkyShare;

    /// <summary>As a multiple of the era's distance.</summary>
    public float FogStart = 1;

    /// <inheritdoc cref="FogStart"/>
    public float FogEnd = 1;

    /// <summary>Which of the era's props follow one another on the left, by their places in <see cref="EraTheme.Scenery"/>, counted from 0. Empty for all in turn.</summary>
    public List<int> Left = [];

    /// <inheritdoc cref="Left"/>
    public List<int> Right = [];

    public void ApplySky(EraTheme theme)
    {
        theme.ApplySky();
        Sky.TopColor = Color.Lerp(theme.SkyTop, SkyTop, SkyShare);
        Sky.BottomColor = Color.Lerp(theme.SkyBottom, Horizon, SkyShare);
        Sky.FogColor = Color.Lerp(theme.Fog, Horizon, SkyShare);
        Sky.FogStart *= FogStart;
        Sky.FogEnd *= FogEnd;
    }
}
