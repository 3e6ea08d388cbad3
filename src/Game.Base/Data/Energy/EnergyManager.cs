using Game.Core;

namespace Game.Data;

/// <summary>Creates the energy controller and drives regeneration.</summary>
public sealed class EnergyManager : Singleton<EnergyManager>
{
    private EnergyController? _energyController;

    /// <summary>Never null, even while the energy system is off.</summary>
    public EnergyController EnergyController => _energyController ??= new(EnergyRemoteConfig, EnergySystemConfig.FirstEraToShow);

    public EnergySystemConfig EnergySystemConfig => EnergySystemConfig.Current;

    public EnergyRemoteConfig EnergyRemoteConfig => EnergyRemoteConfig.Current;

    public void Init()
    {
        _energyController = null;
        if (!EnergyRemoteConfig.UseEnergySystem)
        {
            return;
        }

        EnergyController.Init();
        GameClock.OnTimeUpdate += EnergyController.ManualUpdate;
    }
}
