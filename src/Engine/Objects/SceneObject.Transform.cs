using System.Numerics;

namespace Engine;

/// <summary>The transform: x is right, y is up, z is forward. Euler angles are in degrees, applied in the order z, x, y.</summary>
public partial class SceneObject
{
    private Vector3 localPosition;
    private Vector3 localScale = Vector3.One;
    private Quaternion localRotation = Quaternion.Identity;
    private Quaternion worldRotation = Quaternion.Identity;
    private Vector3 worldScale = Vector3.One;
    private Matrix4x4 world = Matrix4x4.Identity;
    private bool isTransformDirty = true;
    private bool interpolate, isInterpolating;
    private Vector3 previousPosition, currentPosition;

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
            UpdateWorldTransform();
            return worldRotation;
        }
        set => LocalRotation = Parent == null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.WorldRotation) * value);
    }

    public Vector3 WorldScale
    {
        get
        {
            UpdateWorldTransform();
            return worldScale;
        }
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, WorldRotation);

    /// <summary>
    /// For objects moved in FixedUpdate: rendering and cameras use a position interpolated between the last two fixed steps.
    /// Game code still sees the simulated position.
    /// </summary>
    public bool Smooth
    {
        get => interpolate;
        set
        {
            interpolate = value;
            ActivityChanged();
        }
    }

    /// <summary>The local-to-world matrix.</summary>
    public ref readonly Matrix4x4 World
    {
        get
        {
            UpdateWorldTransform();
            return ref world;
        }
    }

    /// <summary>The local position. UI elements derive it from their anchors and size.</summary>
    internal virtual Vector3 PlaceInParent
    {
        get => localPosition;
        set
        {
            if (localPosition == value)
            {
                return;
            }

            if (interpolate && Host is { IsInFixedStep: false })
            {
                previousPosition += value - localPosition; // a teleport must not be interpolated
            }

            localPosition = value;
            MarkMoved();
        }
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);

    public Vector3 ToLocal(Vector3 world) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    /// <summary>Rotates the object so that its forward axis points at a world position.</summary>
    public void LookAt(Vector3 world)
    {
        var direction = world - WorldPosition;
        if (direction.LengthSquared() > 1e-12f)
        {
            WorldRotation = Angles.Looking(direction);
        }
    }

    internal override void ActivityChanged()
    {
        if (Host == null || (!interpolate && !isInterpolating))
        {
            return;
        }

        bool shouldInterpolate = interpolate && ActiveInScene;
        if (shouldInterpolate != isInterpolating)
        {
            isInterpolating = shouldInterpolate;
            previousPosition = localPosition;
            if (shouldInterpolate)
            {
                Host.Smooth.Add(this);
            }
            else
            {
                Host.Smooth.Remove(this);
            }
        }
    }

    internal void RememberFixedStep() => previousPosition = localPosition;

    /// <summary>Moves the object to its interpolated position while the frame is drawn.</summary>
    internal void ShowBetweenSteps(float blend)
    {
        currentPosition = localPosition;
        if (previousPosition != currentPosition)
        {
            localPosition = Vector3.Lerp(previousPosition, currentPosition, blend);
            MarkMoved();
        }
    }

    internal void EndShowBetweenSteps()
    {
        if (localPosition != currentPosition)
        {
            localPosition = currentPosition;
            MarkMoved();
        }
    }

    /// <summary>Marks the cached world transform of this object and its descendants as dirty.</summary>
    internal void MarkMoved()
    {
        if (isTransformDirty)
        {
            return; // the descendants are already dirty
        }

        isTransformDirty = true;
        OnMoved();
        foreach (var child in children)
        {
            child.MarkMoved();
        }
    }

    /// <summary>Called when the world transform becomes dirty; not called again until the transform has been read.</summary>
    internal virtual void OnMoved() { }

    private void UpdateWorldTransform()
    {
        if (!isTransformDirty)
        {
            return;
        }

        var localMatrix = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        localMatrix.Translation = PlaceInParent;
        if (Parent == null)
        {
            (world, worldRotation, worldScale) = (localMatrix, localRotation, localScale);
        }
        else
        {
            world = localMatrix * Parent.World;
            worldRotation = Parent.worldRotation * localRotation;
            worldScale = Parent.worldScale * localScale;
        }

        isTransformDirty = false;
    }

    private static Vector3 Divide(Vector3 scale, Vector3 divisor) =>
        new(divisor.X == 0 ? 0 : scale.X / divisor.X, divisor.Y == 0 ? 0 : scale.Y / divisor.Y, divisor.Z == 0 ? 0 : scale.Z / divisor.Z);
}
