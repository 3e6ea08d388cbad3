using System.Numerics;

namespace Engine;

/// <summary>Makes things that are pooled or chosen by data. All else is written with new.</summary>
public abstract class Template(string name)
{
    private Pool? pool;

    public string Name { get; } = name;

    /// <summary>The pool of its things, made when it is first asked for.</summary>
    public Pool Pool => pool != null && pool.Host == Host.Current ? pool : pool = new Pool(this, Host.Current);

    internal abstract SceneObject Make();
}

/// <inheritdoc/>
public class Template<T>(Func<T> make, string? name = null) : Template(name ?? typeof(T).Name)
    where T : SceneObject
{
    /// <summary>A new thing of no pool, on a parent or at the top of the scene.</summary>
    public T Create(SceneObject? parent = null)
    {
        var thing = (T)Make();
        return parent == null ? Scenes.Add(thing) : parent.Add(thing);
    }

    /// <summary>One from the pool. Null only when the pool is empty and may not grow.</summary>
    public T? Take(SceneObject? parent = null)
    {
        var thing = (T?)Pool.Take();
        if (parent != null)
        {
            thing?.SetParent(parent, keepWorldPlace: false);
        }

        return thing;
    }

    /// <summary>One from the pool at a place in the world. Without a rotation it keeps the template's.</summary>
    public T? Take(Vector3 position, Quaternion? rotation = null, SceneObject? parent = null)
    {
        var thing = Take(parent);
        if (thing != null)
        {
            thing.WorldPosition = position;
            if (rotation is { } turned)
            {
                thing.WorldRotation = turned;
            }
        }

        return thing;
    }

    internal override SceneObject Make() => make();
}
