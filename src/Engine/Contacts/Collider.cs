using System.Numerics;

namespace Engine;

/// <summary>A trigger shape: it reports contacts but has no collision response. Follows its object's scale and rotation.</summary>
public abstract class Collider : Component
{
    private SceneObject? _owner;
    private CollisionShape _shape;
    private long _shapeVersion;

    /// <summary>In the object's local space.</summary>
    public Vector3 Center { get; set => SetDimension(ref field, value); }

    /// <summary>Enables continuous collision detection, so that fast objects don't tunnel through thin targets.</summary>
    public bool Swept { get; set; }

    /// <summary>
    /// The object that receives the contact callbacks and that others see as the one they hit. Defaults to the collider's
    /// own object. If that object has no layer, the owner's layer is used.
    /// </summary>
    public SceneObject Owner
    {
        get => _owner ?? Object;
        set => _owner = value;
    }

    /// <summary>Index in the contact world's collider list; -1 while inactive.</summary>
    internal int Slot { get; set; } = -1;

    /// <summary>Unique for each activation; 0 while inactive.</summary>
    internal uint ActivationId { get; set; }

    /// <summary>World-space centre in the previous step, where a sweep starts.</summary>
    internal Vector3? PreviousCenter { get; set; }

    /// <summary>The distance swept in the current step.</summary>
    internal Vector3 Displacement { get; set; }

    internal Layer Layer => Object.Layer.Bits != 0 ? Object.Layer : Owner.Layer;

    /// <summary>Cached, because most colliders never move.</summary>
    internal ref readonly CollisionShape GetWorldShape()
    {
        var sceneObject = Object;
        if (_shapeVersion != sceneObject.TransformVersion)
        {
            _shapeVersion = sceneObject.TransformVersion;
            _shape = CreateShape(sceneObject, Vector3.Abs(sceneObject.WorldScale));
            _shape.Center = sceneObject.ToWorld(Center);
        }

        return ref _shape;
    }

    internal override void OnActiveChanged()
    {
        if (ActiveInScene)
        {
            Host!.Contacts.Register(this);
        }
        else
        {
            Host!.Contacts.Unregister(this);
        }
    }

    private protected abstract CollisionShape CreateShape(SceneObject sceneObject, Vector3 scale);

    /// <summary>Sets a value that the world shape depends on.</summary>
    private protected void SetDimension<T>(ref T dimension, T value)
    {
        dimension = value;
        _shapeVersion = 0;
    }
}
