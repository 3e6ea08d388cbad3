using System.Numerics;

namespace Engine;

/// <summary>Where an object stands: x right, y up, z forward. Angles are degrees, turned about z, then x, then y.</summary>
public partial class SceneObject
{
    private Vector3 localPosition;
    private Vector3 localScale = Vector3.One;
    private Quaternion localRotation = Quaternion.Identity;
    private Quaternion worldRotation = Quaternion.Identity;
    private Vector3 worldScale = Vector3.One;
    private Matrix4x4 world = Matrix4x4.Identity;
    private bool moved = true;
    private bool smooth, isInSmoothList;
    private Vector3 smoothFrom, smoothTo;

    public Vector3 LocalPosition
    {
        get => PlaceInParent;
        set => PlaceInParent = value;
    }

    public Vector3 LocalAngles
    {
        get => Angles.Of(localRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation != value)
            {
                localRotation = value;
                MarkMoved();
            }
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale != value)
            {
                localScale = value;
                MarkMoved();
            }
        }
    }

    public Vector3 WorldPosition
    {
        get => World.Translation;
        set => LocalPosition = Parent == null ? value : Parent.ToLocal(value);
    }

    public Vector3 WorldAngles
    {
        get => Angles.Of(WorldRotation);
        set => WorldRotation = Angles.ToRotation(value);
    }

    public Quaternion WorldRotation
    {
        get
        {
            Settle();
            return worldRotation;
        }
        set => LocalRotation = Parent == null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.WorldRotation) * value);
    }

    public Vector3 WorldScale
    {
        get
        {
            Settle();
            return worldScale;
        }
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, WorldRotation);

    /// <summary>
    /// For what moves in fixed steps: drawn, and followed by cameras, between its last two steps.
    /// Its properties keep the true values.
    /// </summary>
    public bool Smooth
    {
        get => smooth;
        set
        {
            smooth = value;
            ActivityChanged();
        }
    }

    /// <summary>From its own space to the world's.</summary>
    public ref readonly Matrix4x4 World
    {
        get
        {
            Settle();
            return ref world;
        }
    }

    /// <summary>The local position. Elements of the screen work theirs out from anchors and sizes.</summary>
    internal virtual Vector3 PlaceInParent
    {
        get => localPosition;
        set
        {
            if (localPosition == value)
            {
                return;
            }

            if (smooth && Host is { IsInFixedStep: false })
            {
                smoothFrom += value - localPosition; // a jump is no movement to draw
            }

            localPosition = value;
            MarkMoved();
        }
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);

    public Vector3 ToLocal(Vector3 world) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    /// <summary>Turn so that forward points to a place.</summary>
    public void LookAt(Vector3 world)
    {
        var way = world - WorldPosition;
        if (way.LengthSquared() > 1e-12f)
        {
            WorldRotation = Angles.Looking(way);
        }
    }

    internal override void ActivityChanged()
    {
        if (Host == null || (!smooth && !isInSmoothList))
        {
            return;
        }

        bool belongs = smooth && ActiveInScene;
        if (belongs != isInSmoothList)
        {
            isInSmoothList = belongs;
            smoothFrom = localPosition;
            if (belongs)
            {
                Host.Smooth.Add(this);
            }
            else
            {
                Host.Smooth.Remove(this);
            }
        }
    }

    internal void RememberFixedStep() => smoothFrom = localPosition;

    /// <summary>Stand between the last two fixed steps while a frame is drawn.</summary>
    internal void ShowBetweenSteps(float blend)
    {
        smoothTo = localPosition;
        if (smoothFrom != smoothTo)
        {
            localPosition = Vector3.Lerp(smoothFrom, smoothTo, blend);
            MarkMoved();
        }
    }

    internal void EndShowBetweenSteps()
    {
        if (localPosition != smoothTo)
        {
            localPosition = smoothTo;
            MarkMoved();
        }
    }

    /// <summary>Its place in the world has to be worked out anew, and so have those of all below.</summary>
    internal void MarkMoved()
    {
        if (moved)
        {
            return; // then all below is marked too
        }

        moved = true;
        OnMoved();
        foreach (var child in children)
        {
            child.MarkMoved();
        }
    }

    /// <summary>Its place in the world changed, for those who keep something that depends on it. Called once until it is read again.</summary>
    internal virtual void OnMoved() { }

    private void Settle()
    {
        if (!moved)
        {
            return;
        }

        var place = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        place.Translation = PlaceInParent;
        if (Parent == null)
        {
            (world, worldRotation, worldScale) = (place, localRotation, localScale);
        }
        else
        {
            world = place * Parent.World;
            worldRotation = Parent.worldRotation * localRotation;
            worldScale = Parent.worldScale * localScale;
        }

        moved = false;
    }

    private static Vector3 Divide(Vector3 scale, Vector3 by) =>
        new(by.X == 0 ? 0 : scale.X / by.X, by.Y == 0 ? 0 : scale.Y / by.Y, by.Z == 0 ? 0 : scale.Z / by.Z);
}
