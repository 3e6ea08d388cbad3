using System.Numerics;

namespace Engine;

/// <summary>A factory for objects that are pooled or selected by data. Create all other objects with <c>new</c>.</summary>
public abstract class Template(string name)
{
    public string Name { get; } = name;

    /// <summary>The template's pool in the current host, created on first use.</summary>
    public Pool Pool => Host.Current.PoolOf(this);

    internal abstract SceneObject CreateInstance();
}

/// <inheritdoc/>
public class Template<T>(Func<T> make, string? name = null) : Template(name ?? typeof(T).Name)
    where T : SceneObject
{
    /// <summary>Creates an unpooled instance under a parent, or as a scene root.</summary>
    public T Create(SceneObject? parent = null)
    {
        var obj = (T)CreateInstance();
        return parent == null ? Scenes.Add(obj) : parent.Add(obj);
    }

    /// <summary>Takes an instance from the pool. Null only if the pool is empty and cannot grow.</summary>
    public T? Take(SceneObject? parent = null)
    {
        var obj = (T?)Pool.Take();
        if (parent != null)
        {
            obj?.SetParent(parent, keepWorldTransform: false);
        }

        return obj;
    }

    /// <summary>Takes an instance and sets its world position. The rotation defaults to the template's.</summary>
    public T? Take(Vector3 position, Quaternion? rotation = null, SceneObject? parent = null)
    {
        var obj = Take(parent);
        if (obj != null)
        {
            obj.WorldPosition = position;
            if (rotation is { } worldRotation)
            {
                obj.WorldRotation = worldRotation;
            }
        }

        return obj;
    }

    internal override SceneObject CreateInstance() => make();
}
