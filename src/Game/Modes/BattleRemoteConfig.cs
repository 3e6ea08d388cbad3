namespace Game;

/// <summary>Tunes the battles from afar.</summary>
public sealed class BattleRemoteConfig
{
    /// <summary>What a battle's rewards are divided by.</summary>
    public float BattleRewardDivider = 1;
    public DifficultyMultiplierRemoteConfig Difficulty = new() { key = "battle_difficulty_multiplier" };

    public void Init()
    {
        float divider = RemoteConfig.GetFloat("battle_reward_divider", BattleRewardDivider);
        BattleRewardDivider = divider > 0 ? divider : BattleRewardDivider; // else no battle could pay
        Difficulty.Init();
    }
}
