using System.Text.Json.Serialization;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Offers;

/// <summary>One thing that a product grants. A table names the subclass in <see cref="Kind"/>.</summary>
[JsonConverter(typeof(KindConverter<IAPProductItem>))]
public abstract class IAPProductItem
{
    public string Kind = "";

    /// <summary>Shown in place of an amount.</summary>
    public string info = "";

    /// <summary>Overrides the icon of the reward type.</summary>
    public Sprite? sprite;
    public float spriteImageScale = 1;
    public bool showBestValue;
    public RewardType RewardType = RewardType.NonConsumable;

    /// <summary>False while the item's feature can't take it; the purchase then skips the item.</summary>
    public virtual bool CanGrant => true;

    public Sprite Icon => sprite ?? RewardAssets.Sprite;

    public UIColor FrameColor => RewardAssets.FrameColor;

    /// <summary>The text under the icon.</summary>
    public virtual string Caption => info;

    private RewardAssets RewardAssets => RewardInfoAssetConfig.Current.Dictionary[RewardType];

    /// <summary>Grants the item; the caller saves.</summary>
    /// <returns>What the rewards dialog lists.</returns>
    public abstract List<(RewardType Type, float Amount)> Purchase();

    /// <summary>Grants the item as an offer's gift; the caller saves.</summary>
    /// <param name="source">Names the offer for analytics.</param>
    /// <returns>What the rewards dialog lists.</returns>
    public virtual List<(RewardType Type, float Amount)> PurchaseFree(string source) => Purchase();

    public bool IsSuitableForRestore() => this is NonConsumableProductItem;
}
