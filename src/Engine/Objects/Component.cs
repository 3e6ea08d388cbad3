namespace Engine;

/// <summary>Reusable behaviour attached to a scene object.</summary>
public abstract class Component : SceneItem
{
    private SceneObject? owner;

    /// <summary>The object this component is attached to.</summary>
    public SceneObject Object => owner ?? throw new InvalidOperationException($"{this} is not attached to an object.");

    internal override SceneObject? Above => owner;

    public override string ToString() => owner == null ? base.ToString() : $"{owner.Name}.{GetType().Name}";

    internal void SitOn(SceneObject obj)
    {
        if (owner != null)
        {
            throw new InvalidOperationException($"{this} is already attached to an object.");
        }

        owner = obj;
    }
}
