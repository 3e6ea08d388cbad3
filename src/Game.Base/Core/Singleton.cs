using Engine;

namespace Game.Core;

/// <summary>A component with a single instance, <c>T.Instance</c>. A duplicate destroys its own scene object.</summary>
public abstract class Singleton<T> : Component
    where T : Singleton<T>, new()
{
    private static T? _instance;

    /// <summary>The instance in the scene. If the scene has none, one is created and a warning is logged.</summary>
    public static T Instance
    {
        get
        {
            if (_instance.IsAlive())
            {
                return _instance;
            }

            _instance = FindInScene();
            return _instance ?? Create();
        }
    }

    /// <summary>True if the scene has an active instance. Unlike <see cref="Instance"/>, never searches or creates one.</summary>
    public static bool Exists => _instance.IsAlive() && _instance.ActiveInScene;

    /// <summary>Keeps the object alive across scene loads.</summary>
    public bool DontDestroy { get; init; }

    protected sealed override void OnCreated()
    {
        if (_instance.IsAlive() && _instance != this)
        {
            Log.Write("Two singletons in scene for " + Object.Name);
            Object.DestroyNow();
            return;
        }

        _instance = (T)this;
        if (DontDestroy)
        {
            Object.KeepAcrossScenes = true;
        }
    }

    /// <summary>Lets go of the instance, which would keep its whole scene in memory. Overrides should call this.</summary>
    protected override void OnDestroyed() => _instance = _instance == this ? null : _instance;

    private static T? FindInScene()
    {
        if (Scenes.Find<T>() is { } active)
        {
            return active;
        }

        // While a scene is being built, its components are not active yet.
        return Scenes.Find<T>(includeInactive: true) is { } pending && IsActiveInHierarchy(pending) ? pending : null;
    }

    private static bool IsActiveInHierarchy(T component)
    {
        bool isActive = component.Active;
        for (var sceneObject = component.Object; sceneObject != null && isActive; sceneObject = sceneObject.Parent)
        {
            isActive = sceneObject.Active;
        }

        return isActive;
    }

    private static T Create()
    {
        Log.Write($"Warning: singleton {typeof(T).Name} was created implicitly. Add it to a scene before using Instance.");
        _instance = new T();
        Scenes.Add(new SceneObject { Name = typeof(T).Name, Components = [_instance] });
        return _instance;
    }
}
