using Engine;

namespace Game;

/// <summary>What the panel after a level offers.</summary>
[Table]
public sealed class LevelSuccessPanelConfig
{
    /// <summary>For multiplying the reward, unless <see cref="DiamondAmounts"/> says more.</summary>
    public int MultiplyRewardDiamondPrice = 50;

    /// <summary>Given with the multiplied reward.</summary>
    public int EnergyReward = 1;
    public bool EnableDoubleMultiplierButton = true;

    [Optional]
    public LevelSuccessDiamondAmountsRemoteConfig? DiamondAmounts;

    public void Init()
    {
        MultiplyRewardDiamondPrice = RemoteConfig.GetInt("skip_it_diamond_amount", MultiplyRewardDiamondPrice);
        EnableDoubleMultiplierButton = RemoteConfig.GetBool("enable_double_multiplier_button", EnableDoubleMultiplierButton);
        DiamondAmounts?.Init();
    }

    /// <summary>What the next multiplication costs. The last price stays.</summary>
    /// <param name="index">How many were bought so far.</param>
    public float GetCurrentMultiplierDiamondAmount(int index) =>
        DiamondAmounts?.data._diamondAmounts is { Length: > 0 } amounts ? amounts[Math.Min(index, amounts.Length - 1)] : MultiplyRewardDiamondPrice;
}
