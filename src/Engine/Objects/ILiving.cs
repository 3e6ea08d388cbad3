using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Base of the contracts that things in a scene offer, so that anybody who holds one can ask whether it still exists.</summary>
public interface ILiving;

public static class Living
{
    /// <summary>False for null and for what was destroyed: both count as absent.</summary>
    public static bool IsAlive([NotNullWhen(true)] this ILiving? thing) =>
        thing is not null and not SceneItem { IsDestroyed: true };
}
