using Engine;

namespace Game;

/// <summary>How energy is refilled by a video, and the colours of its label.</summary>
[Table]
public sealed class EnergySystemConfig
{
    public RWAdSource EnergyRWAdSource = null!;
    public RwAddEnergyCommandConfig EnergyAddRwCommandConfig = null!;
    public Color EnergyDefaultLabelTextColor;

    /// <summary>While a boost raises the cap.</summary>
    public Color EnergyCapBoostLabelTextColor;

    /// <summary>The era from which levels cost energy.</summary>
    public TimeLineEraPair FirstEraToShow = new();

    public static EnergySystemConfig Current => Tables.Get<EnergySystemConfig>("energy_system");
}
