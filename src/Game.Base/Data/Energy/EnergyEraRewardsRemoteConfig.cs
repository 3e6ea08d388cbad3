using Engine;

namespace Game.Data;

/// <summary>Energy rewards for completing each era.</summary>
[Table]
public sealed class EnergyEraRewardsRemoteConfig : BaseRemoteSO<EraEnergyRewardDataList>
{
    /// <summary>Returns 0 for an era without an entry.</summary>
    public int GetCurrentEraEnergyReward(EraType eraType) =>
        data.eraEnergyRewardDatas.Find(reward => reward?.EraType == eraType)?.EnergyReward ?? 0;
}

public sealed class EraEnergyRewardDataList
{
    public List<EraEnergyRewardData?> eraEnergyRewardDatas = [];
}

public sealed class EraEnergyRewardData
{
    public EraType EraType;
    public int EnergyReward;
}
