using System.Text.Json.Serialization;
using Game.Core;

namespace Game.Offers;

/// <summary>One entry of the shop: a row of a table in <c>tables/shop</c>, which names the subclass in <see cref="Kind"/>.</summary>
[JsonConverter(typeof(KindConverter<BaseShopItemConfig>))]
public abstract class BaseShopItemConfig
{
    public string Kind = "";

    /// <summary>The class name of the entry's view, a <c>ShopItem</c>.</summary>
    public string View = "";

    /// <summary>Entries are listed in this order. Container elements with the same index share one container.</summary>
    public int SiblingIndex;

    /// <summary>The section that the entry belongs to, if any.</summary>
    public ContainerType? ContainerType;

    /// <summary>The shop versions that list the entry; empty for all.</summary>
    public List<int> Versions = [];

    /// <summary>False to leave the entry out for the whole session.</summary>
    public virtual bool ShouldInstantiate => true;

    /// <summary>True to light the dot on the shop's menu button. Works before the shop has been built.</summary>
    public virtual bool HasNotification => false;
}
