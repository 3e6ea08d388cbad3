using Engine;

namespace Game.Core;

/// <summary>A component with a single instance in the game, <c>T.Instance</c>. A duplicate destroys its own scene object.</summary>
public abstract class Singleton<T> : Component
    where T : Singleton<T>
{
    private static readonly HostSlot<T> _instance = new();

    /// <exception cref="InvalidOperationException">The scene has no instance.</exception>
    public static T Instance => _instance.Value is { IsDestroyed: false } instance ? instance : FindInScene();

    /// <summary>True if the scene has an active instance.</summary>
    public static bool Exists => _instance.Value is { IsDestroyed: false, ActiveInScene: true };

    /// <summary>Keeps the object alive across scene loads.</summary>
    public bool DontDestroy { get; init; }

    protected sealed override void OnCreated()
    {
        if (_instance.Value is { IsDestroyed: false } other && other != this)
        {
            Log.Write("Two singletons in scene for " + Object.Name);
            Object.DestroyNow();
            return;
        }

        _instance.Value = (T)this;
        if (DontDestroy)
        {
            Object.KeepAcrossScenes = true;
        }
    }

    /// <summary>Lets go of the instance, which would keep its whole scene in memory. Overrides should call this.</summary>
    protected override void OnDestroyed()
    {
        if (_instance.Value == this)
        {
            _instance.Value = null;
        }
    }

    /// <summary>While a scene is being built, its components may ask for one that comes later.</summary>
    private static T FindInScene() => Scenes.Find<T>(includeInactive: true) is { } pending && IsActiveInHierarchy(pending)
        ? _instance.Value = pending
        : throw new InvalidOperationException($"There is no {typeof(T).Name} in the scene.");

    private static bool IsActiveInHierarchy(T component)
    {
        bool isActive = component.Active;
        for (var sceneObject = component.Object; sceneObject != null && isActive; sceneObject = sceneObject.Parent)
        {
            isActive = sceneObject.Active;
        }

        return isActive;
    }
}
