using Engine;
using Game.Data;

namespace Game.Levels;

/// <summary>Settings of the offers on the results screen.</summary>
[Table]
public sealed class LevelSuccessPanelConfig
{
    /// <summary>Used when <see cref="DiamondAmounts"/> has no prices.</summary>
    public int MultiplyRewardDiamondPrice = 50;

    /// <summary>Energy granted together with the multiplied reward.</summary>
    public int EnergyReward = 1;

    /// <summary>True to offer the multiplication for diamonds also while there are videos left.</summary>
    public bool EnableDoubleMultiplierButton;

    [Optional]
    public LevelSuccessDiamondAmountsRemoteConfig? DiamondAmounts;

    public void Init()
    {
        MultiplyRewardDiamondPrice = RemoteConfig.GetInt("skip_it_diamond_amount", MultiplyRewardDiamondPrice);
        EnableDoubleMultiplierButton = RemoteConfig.GetBool("enable_double_multiplier_button", EnableDoubleMultiplierButton);
        DiamondAmounts?.Init();
    }

    /// <summary>Price of the next multiplication; the last listed price repeats.</summary>
    /// <param name="index">Number of multiplications bought so far.</param>
    public float GetCurrentMultiplierDiamondAmount(int index) =>
        DiamondAmounts?.data._diamondAmounts is { Length: > 0 } amounts ? amounts[Math.Min(index, amounts.Length - 1)] : MultiplyRewardDiamondPrice;
}

/// <summary>Diamond prices of the first, second and later reward multiplications.</summary>
[Table]
public sealed class LevelSuccessDiamondAmountsRemoteConfig : BaseRemoteSO<DiamondAmountsData>;

public sealed class DiamondAmountsData
{
    public float[] _diamondAmounts = [];
}
