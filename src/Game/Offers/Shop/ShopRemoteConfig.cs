using Engine;
using Game.Core;
using Game.Data;

namespace Game.Offers;

/// <summary>Selects the shop layout.</summary>
public sealed class ShopRemoteConfig
{
    public const string SHOP_VERSION_KEY = "shop_version";

    public int ShopVersion = 1;

    private ShopProductsContainer? _layout;

    public static ShopRemoteConfig Current => Settings.Get<ShopRemoteConfig>();

    /// <summary>The versions that some entry names, in ascending order.</summary>
    public static List<int> Versions => [.. AllEntries.SelectMany(static entry => entry.Versions).Distinct().Order()];

    private static IEnumerable<BaseShopItemConfig> AllEntries =>
        Tables.NamesIn(ShopProductsContainer.Folder).SelectMany(static name => Tables.Get<ShopProductsContainer>(name).ShopItems);

    /// <summary>A remote version without a layout is logged and ignored.</summary>
    public void Init()
    {
        int version = RemoteConfig.GetInt(SHOP_VERSION_KEY, ShopVersion);
        if (version == ShopVersion || Versions.Contains(version))
        {
            ShopVersion = version;
        }
        else
        {
            Log.Write($"The remote value {SHOP_VERSION_KEY} names no shop layout and was ignored: {version}");
        }
    }

    /// <summary>The entries of the current version, ordered by sibling index.</summary>
    public ShopProductsContainer GetShopProductsContainer() => _layout ??= new()
    {
        ShopItems = [.. AllEntries.Where(entry => entry.Versions.Count == 0 || entry.Versions.Contains(ShopVersion)).OrderBy(static entry => entry.SiblingIndex)],
    };
}
