using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Base for interfaces implemented by scene items, so that holders can check whether the item was destroyed.</summary>
public interface IDestroyable;

public static class DestroyableExtensions
{
    /// <summary>False for null and for destroyed items.</summary>
    public static bool IsAlive([NotNullWhen(true)] this IDestroyable? item) =>
        item is not null and not SceneItem { IsDestroyed: true };
}
