using Engine;

namespace Game.Modes;

/// <summary>The colours of one time of day at the tower.</summary>
public sealed class TowerSky
{
    public Color Top, Horizon, Clouds;

    /// <summary>Tints the stonework.</summary>
    public Color Light = Color.White;
}
