/*
 * Exposes the "rewards" table, whose entries hold display texts, a sprite and a frame colour that
 * stays blue unless set.
 */
using Engine;
using Game.Core;

namespace Game.Data;

/// <summary>Name, description and icon of each reward type.</summary>
[Table]
public sealed class RewardInfoAssetConfig : AssetDictionary<RewardType, RewardAssets>
{
    public static RewardInfoAssetConfig Current => Tables.Get<RewardInfoAssetConfig>("rewards");
}

public sealed class RewardAssets
{
    public string Name = "";
    public string Description = "";
    /// <summary>
    /// Null until something assigns it, despite the non-nullable type.
    /// </summary>
    public Sprite Sprite = null!;

    public UIColor FrameColor = UIColor.Blue;
}
