namespace Engine;

/// <summary>Reusable behaviour attached to a scene object.</summary>
public abstract class Component : SceneItem
{
    private SceneObject? _owner;

    /// <summary>The object this component is attached to.</summary>
    public SceneObject Object => _owner ?? throw new InvalidOperationException($"{this} is not attached to an object.");

    internal override SceneObject? ParentObject => _owner;

    public override string ToString() => _owner == null ? base.ToString() : $"{_owner.Name}.{GetType().Name}";

    internal void AttachTo(SceneObject obj)
    {
        if (_owner != null)
        {
            throw new InvalidOperationException($"{this} is already attached to an object.");
        }

        _owner = obj;
    }
}
