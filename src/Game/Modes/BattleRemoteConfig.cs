namespace Game;

public sealed class BattleRemoteConfig
{
    /// <summary>What a battle's rewards are divided by.</summary>
    public float BattleRewardDivider = 1;

    public void Init() => BattleRewardDivider = RemoteConfig.GetFloat("battle_reward_divider", BattleRewardDivider);
}
