using Engine;
using Game.Core;

namespace Game.Data;

/// <summary>Energy cap and regeneration settings.</summary>
[Table]
public sealed class EnergyRemoteConfig
{
    private const float MinCooldownSeconds = 1;
    private const float MaxCooldownSeconds = 7 * 24 * 3600;
    private const int EnergyLimit = 100_000;

    public bool UseEnergySystem = true;
    public bool GetEnergyFromCard;
    public float NewEnergyCooldownInSeconds = 300;
    public int MaxEnergy = 15;
    public int EnergyIncrementAmount = 1;
    public bool UseLevelEndClaimEnergyReward;
    public EnergyEraRewardsRemoteConfig EnergyEraRewardsRemoteConfig = null!;
    public EnergyPopupRemoteConfig EnergyPopupRemoteConfig = null!;

    public static EnergyRemoteConfig Current => Settings.Get<EnergyRemoteConfig>();

    public void Init()
    {
        UseEnergySystem = RemoteConfig.GetBool("use_energy_system", UseEnergySystem);
        GetEnergyFromCard = RemoteConfig.GetBool("get_energy_from_card", GetEnergyFromCard);
        NewEnergyCooldownInSeconds = MathF.Max(RemoteConfig.GetFloat("energy_cooldown_in_seconds", NewEnergyCooldownInSeconds, max: MaxCooldownSeconds), MinCooldownSeconds);
        MaxEnergy = Math.Clamp(RemoteConfig.GetInt("max_energy", MaxEnergy), 1, EnergyLimit);
        EnergyIncrementAmount = Math.Clamp(RemoteConfig.GetInt("energy_increment_amount", EnergyIncrementAmount), 1, EnergyLimit);
        UseLevelEndClaimEnergyReward = RemoteConfig.GetBool("use_level_end_claim_energy_reward", UseLevelEndClaimEnergyReward);
        EnergyEraRewardsRemoteConfig.Init();
        EnergyPopupRemoteConfig.Init();
    }
}
