using Engine;
using Game.Core;

namespace Game.Offers.Screens;

/// <summary>
/// The view of one shop entry. A table names the subclass in <see cref="BaseShopItemConfig.View"/>, so it needs a public
/// parameterless constructor. It sets its own height and hides itself while it has nothing to sell.
/// </summary>
public abstract class ShopItem : Element
{
    /// <summary>The width of an entry outside a container.</summary>
    public const float FullWidth = 1032;

    private static readonly Dictionary<string, Type> _views =
        ReflectionUtils.FindSubClassesOf<ShopItem>().Where(static type => type.GetConstructor([]) != null).ToDictionary(static type => type.Name);

    /// <summary>The shop then updates its sections and its notification dot.</summary>
    public event Action? OnSelfViewUpdated;

    /// <summary>Null for a view that is used outside the shop.</summary>
    public BaseShopItemConfig? Config { get; private set; }

    public static bool IsView(string className) => _views.ContainsKey(className);

    public static ShopItem Create(BaseShopItemConfig config, Element parent)
    {
        var item = parent.Add((ShopItem)Activator.CreateInstance(_views[config.View])!);
        item.Config = config;
        item.Setup(config);
        return item;
    }

    /// <summary>Called whenever the owning screen opens.</summary>
    public abstract void Init();

    /// <summary>Call this after a refresh.</summary>
    protected void ReportUpdatedView() => OnSelfViewUpdated?.Invoke();

    /// <summary>Called once, before the first <see cref="Init"/>.</summary>
    protected virtual void Setup(BaseShopItemConfig config)
    {
    }
}
