namespace Engine;

/// <summary>A behaviour that several kinds of objects share, or that is added to one later.</summary>
public abstract class Component : SceneItem
{
    private SceneObject? owner;

    /// <summary>The object it sits on.</summary>
    public SceneObject Object => owner ?? throw new InvalidOperationException($"{this} sits on no object yet.");

    internal override SceneObject? Above => owner;

    public override string ToString() => owner == null ? base.ToString() : $"{owner.Name}.{GetType().Name}";

    internal void SitOn(SceneObject thing)
    {
        if (owner != null)
        {
            throw new InvalidOperationException($"{this} sits on an object already.");
        }

        owner = thing;
    }
}
