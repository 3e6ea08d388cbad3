using Engine;

namespace Game;

/// <summary>How each reward is shown.</summary>
[Table]
public sealed class RewardInfoAssetConfig : AssetDictionary<RewardType, RewardAssets>
{
    public static RewardInfoAssetConfig Current => Tables.Get<RewardInfoAssetConfig>("rewards");
}

public sealed class RewardAssets
{
    public string Name = "";
    public string Description = "";
    public Sprite Sprite = null!;

    /// <summary>Of the frame that it is shown on.</summary>
    public UIColor Tone = UIColor.Blue;
}
