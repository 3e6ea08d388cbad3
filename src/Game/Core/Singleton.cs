using Engine;

namespace Game;

/// <summary>A component of which there is one, reached as <c>T.Instance</c>. The first of its class stays, later ones go.</summary>
public abstract class Singleton<T> : Component
    where T : Singleton<T>, new()
{
    private static T? _instance;

    /// <summary>The one of the running game: found in the scene, or made when there is none.</summary>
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

    /// <summary>Keep its object when another scene is loaded.</summary>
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

    private static T? FindInScene()
    {
        if (Scenes.Find<T>() is { } active)
        {
            return active;
        }

        // One whose scene is just being built isn't active yet, but it will be.
        return Scenes.Find<T>(alsoInactive: true) is { } coming && IsSwitchedOn(coming) ? coming : null;
    }

    private static bool IsSwitchedOn(T component)
    {
        bool isOn = component.Active;
        for (var thing = component.Object; thing != null && isOn; thing = thing.Parent)
        {
            isOn = thing.Active;
        }

        return isOn;
    }

    private static T Create()
    {
        _instance = new T();
        Scenes.Add(new SceneObject { Name = typeof(T).Name, Components = [_instance] });
        return _instance;
    }
}
