using Engine;

namespace Game.Data;

/// <summary>Label colors and starting era.</summary>
[Table]
public sealed class EnergySystemConfig
{
    public Color EnergyDefaultLabelTextColor;

    /// <summary>Used while a cap boost is active.</summary>
    public Color EnergyCapBoostLabelTextColor;

    /// <summary>The era from which levels cost energy.</summary>
    public TimeLineEraPair FirstEraToShow = new();

    public static EnergySystemConfig Current => Tables.Get<EnergySystemConfig>("energy/system");
}
