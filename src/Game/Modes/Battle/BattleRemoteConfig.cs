using Game.Data;

namespace Game.Modes;

public sealed class BattleRemoteConfig
{
    /// <summary>Battle rewards are divided by this value.</summary>
    public float BattleRewardDivider = 1;
    public DifficultyMultiplierRemoteConfig Difficulty = new() { key = "battle_difficulty_multiplier" };

    public void Init()
    {
        float divider = RemoteConfig.GetFloat("battle_reward_divider", BattleRewardDivider);
        BattleRewardDivider = divider > 0 ? divider : BattleRewardDivider; // the divisor must be positive
        Difficulty.Init();
    }
}
