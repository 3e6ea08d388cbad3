using System.Numerics;

namespace Engine;

/// <summary>A shape that reports what it touches, and never pushes anything. It follows the scale and turn of its object.</summary>
public abstract class Collider : Component
{
    private SceneObject? owner;

    /// <summary>Its middle in the object's own space.</summary>
    public Vector3 Center { get; set; }

    /// <summary>Test the whole path since the last step, for things that are faster than the targets are thick.</summary>
    public bool Swept { get; set; }

    /// <summary>
    /// Who is told, and who is meant by a touch. The collider's own object unless set; an object without a layer
    /// takes the layer of this one.
    /// </summary>
    public SceneObject Owner
    {
        get => owner ?? Object;
        set => owner = value;
    }

    /// <summary>Its place in the list of its world, -1 while it is off.</summary>
    internal int Slot { get; set; } = -1;

    /// <summary>New each time it is switched on, 0 while it is off.</summary>
    internal uint Number { get; set; }

    /// <summary>Where it was in the last step, for swept ones.</summary>
    internal Vector3? Before { get; set; }

    /// <summary>Where it is in the present step, and the way it came since the last one.</summary>
    internal Shape Now;
    internal Vector3 Way;

    internal Layer Layer => Object.Layer.Bits != 0 ? Object.Layer : Owner.Layer;

    internal Shape FindShape()
    {
        var shape = ShapeOf(Object, Vector3.Abs(Object.WorldScale));
        shape.Center = Object.ToWorld(Center);
        return shape;
    }

    internal override void ActivityChanged()
    {
        if (ActiveInScene)
        {
            Host!.Contacts.Join(this);
        }
        else
        {
            Host!.Contacts.Leave(this);
        }
    }

    private protected abstract Shape ShapeOf(SceneObject thing, Vector3 scale);
}
