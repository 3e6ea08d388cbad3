using System.Numerics;

namespace Engine;

/// <summary>A trigger shape: it reports contacts but has no collision response. Follows its object's scale and rotation.</summary>
public abstract class Collider : Component
{
    private SceneObject? owner;

    /// <summary>In the object's local space.</summary>
    public Vector3 Center { get; set; }

    /// <summary>Enables continuous collision detection, so that fast objects don't tunnel through thin targets.</summary>
    public bool Swept { get; set; }

    /// <summary>
    /// The object that receives the contact callbacks and that others see as the one they hit. Defaults to the collider's
    /// own object. If that object has no layer, the owner's layer is used.
    /// </summary>
    public SceneObject Owner
    {
        get => owner ?? Object;
        set => owner = value;
    }

    /// <summary>Index in the contact world's collider list; -1 while inactive.</summary>
    internal int Slot { get; set; } = -1;

    /// <summary>Unique for each activation; 0 while inactive.</summary>
    internal uint Number { get; set; }

    /// <summary>World-space centre in the previous step, where a sweep starts.</summary>
    internal Vector3? Before { get; set; }

    /// <summary>World-space shape in the current step.</summary>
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

    private protected abstract Shape ShapeOf(SceneObject sceneObject, Vector3 scale);
}
