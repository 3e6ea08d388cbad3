using Engine;

namespace Game.Offers.Screens;

/// <summary>Creates the views of a shop layout.</summary>
public static class ShopBuilder
{
    /// <summary>Adds the entries to the parent in layout order. Chest entries bring their own section and get no container.</summary>
    public static (List<ShopItem> Items, List<ShopUIElementContainer> Containers) Build(ShopProductsContainer layout, Element parent)
    {
        var items = new List<ShopItem>();
        var containers = new Dictionary<int, ShopUIElementContainer>();
        foreach (var config in layout.ShopItems.Where(static config => config.ShouldInstantiate).OrderBy(static config => (config.SiblingIndex, !HasContainer(config))))
        {
            if (HasContainer(config) && !containers.ContainsKey(config.SiblingIndex))
            {
                containers[config.SiblingIndex] = parent.Add(new ShopUIElementContainer(config.ContainerType!.Value));
            }

            items.Add(ShopItem.Create(config, HasContainer(config) ? containers[config.SiblingIndex].ItemsParent : parent));
        }

        return (items, [.. containers.Values]);
    }

    private static bool HasContainer(BaseShopItemConfig config) => config.ContainerType is ContainerType.Diamond or ContainerType.Energy;
}
