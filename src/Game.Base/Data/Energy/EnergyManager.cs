using Game.Core;

namespace Game.Data;

/// <summary>Creates the energy controllers and drives regeneration.</summary>
public sealed class EnergyManager : Singleton<EnergyManager>
{
    private EnergyController? _energyController;

    /// <summary>Never null, even while the energy system is off.</summary>
    public EnergyController EnergyController => _energyController ??= new(EnergyRemoteConfig, EnergySystemConfig.FirstEraToShow);

    public EnergySystemConfig EnergySystemConfig => EnergySystemConfig.Current;

    public EnergyRemoteConfig EnergyRemoteConfig => EnergyRemoteConfig.Current;

    /// <summary>Null while the energy system is off.</summary>
    public EnergyPurchasePopupController? EnergyPurchasePopupController { get; private set; }

    public void Init()
    {
        _energyController = null;
        if (!EnergyRemoteConfig.UseEnergySystem)
        {
            return;
        }

        EnergyController.Init();
        EnergyPurchasePopupController = new(
            EnergyController, EnergyRemoteConfig, EnergySystemConfig.EnergyRWAdSource, EnergySystemConfig.EnergyAddRwCommandConfig);
        AppManager.Instance.TimeService.OnTimeUpdate += EnergyController.ManualUpdate;
    }
}
