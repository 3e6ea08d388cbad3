using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The transform: x is right, y is up, z is forward. Euler angles are in degrees, applied in the order z, x, y.</summary>
public partial class SceneObject
{
    private Vector3 _localPosition;
    private Vector3 _localScale = Vector3.One;
    private Quaternion _localRotation = Quaternion.Identity;
    private Quaternion _worldRotation = Quaternion.Identity;
    private Vector3 _worldScale = Vector3.One;
    private Matrix4x4 _world = Matrix4x4.Identity;
    private long _transformVersion;
    private bool _isTransformDirty = true;
    private bool _interpolate, _isInterpolating;
    private Vector3 _previousPosition, _currentPosition;

    public Vector3 LocalPosition
    {
        get => PositionInParent;
        set => PositionInParent = value;
    }

    public Vector3 LocalAngles
    {
        get => Angles.FromRotation(_localRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            if (_localRotation != value)
            {
                _localRotation = value;
                InvalidateTransform();
            }
        }
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale != value)
            {
                _localScale = value;
                InvalidateTransform();
            }
        }
    }

    public Vector3 WorldPosition
    {
        get => WorldMatrix.Translation;
        set => LocalPosition = Parent == null ? value : Parent.ToLocal(value);
    }

    public Quaternion WorldRotation
    {
        get
        {
            UpdateWorldTransform();
            return _worldRotation;
        }
        set => LocalRotation = Parent == null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.WorldRotation) * value);
    }

    public Vector3 WorldScale
    {
        get
        {
            UpdateWorldTransform();
            return _worldScale;
        }
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, WorldRotation);

    /// <summary>
    /// For objects moved in FixedUpdate: rendering and cameras use a position interpolated between the last two fixed steps.
    /// Game code still sees the simulated position.
    /// </summary>
    public bool Interpolate
    {
        get => _interpolate;
        set
        {
            _interpolate = value;
            OnActiveChanged();
        }
    }

    /// <summary>The local-to-world matrix.</summary>
    public ref readonly Matrix4x4 WorldMatrix
    {
        get
        {
            UpdateWorldTransform();
            return ref _world;
        }
    }

    /// <summary>Changes whenever the world transform does, so that values derived from it can be cached. Never 0.</summary>
    internal long TransformVersion
    {
        get
        {
            UpdateWorldTransform();
            return _transformVersion;
        }
    }

    /// <summary>The local position. UI elements derive it from their anchors and size.</summary>
    internal virtual Vector3 PositionInParent
    {
        get => _localPosition;
        set
        {
            if (_localPosition == value)
            {
                return;
            }

            if (_interpolate && Host is { IsInFixedStep: false })
            {
                _previousPosition += value - _localPosition; // a teleport must not be interpolated
            }

            _localPosition = value;
            InvalidateTransform();
        }
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, WorldMatrix);

    public Vector3 ToLocal(Vector3 world) =>
        WorldMatrix.IsIdentity ? world : Matrix4x4.Invert(WorldMatrix, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    /// <summary>Rotates the object so that its forward axis points at a world position.</summary>
    public void LookAt(Vector3 world)
    {
        var direction = world - WorldPosition;
        if (direction.LengthSquared() > 1e-12f)
        {
            WorldRotation = Angles.LookRotation(direction);
        }
    }

    internal override void OnActiveChanged()
    {
        if (Host == null || (!_interpolate && !_isInterpolating))
        {
            return;
        }

        bool shouldInterpolate = _interpolate && ActiveInScene;
        if (shouldInterpolate != _isInterpolating)
        {
            _isInterpolating = shouldInterpolate;
            _previousPosition = _localPosition;
            if (shouldInterpolate)
            {
                Host.InterpolatedObjects.Add(this);
            }
            else
            {
                Host.InterpolatedObjects.Remove(this);
            }
        }
    }

    internal void SavePreviousPosition() => _previousPosition = _localPosition;

    /// <summary>Moves the object to its interpolated position while the frame is drawn.</summary>
    internal void BeginInterpolation(float blend)
    {
        _currentPosition = _localPosition;
        if (_previousPosition != _currentPosition)
        {
            _localPosition = Vector3.Lerp(_previousPosition, _currentPosition, blend);
            InvalidateTransform();
        }
    }

    internal void EndInterpolation()
    {
        if (_localPosition != _currentPosition)
        {
            _localPosition = _currentPosition;
            InvalidateTransform();
        }
    }

    /// <summary>Marks the cached world transform of this object and its descendants as dirty.</summary>
    internal void InvalidateTransform()
    {
        if (_isTransformDirty)
        {
            return; // the descendants are already dirty
        }

        _isTransformDirty = true;
        OnTransformChanged();
        foreach (var child in _children)
        {
            child.InvalidateTransform();
        }
    }

    /// <summary>Called when the world transform becomes dirty; not called again until the transform has been read.</summary>
    internal virtual void OnTransformChanged() { }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private void UpdateWorldTransform()
    {
        if (_isTransformDirty)
        {
            ComputeWorldTransform();
        }
    }

    private void ComputeWorldTransform()
    {
        var localMatrix = Matrix4x4.CreateScale(_localScale);
        if (!_localRotation.IsIdentity)
        {
            localMatrix *= Matrix4x4.CreateFromQuaternion(_localRotation);
        }

        localMatrix.Translation = PositionInParent;
        if (Parent == null)
        {
            _world = localMatrix;
            _worldRotation = _localRotation;
            _worldScale = _localScale;
        }
        else
        {
            _world = localMatrix * Parent.WorldMatrix;
            _worldRotation = Parent._worldRotation * _localRotation;
            _worldScale = Parent._worldScale * _localScale;
        }

        _transformVersion++;
        _isTransformDirty = false;
    }

    private static Vector3 Divide(Vector3 scale, Vector3 divisor) =>
        new(divisor.X == 0 ? 0 : scale.X / divisor.X, divisor.Y == 0 ? 0 : scale.Y / divisor.Y, divisor.Z == 0 ? 0 : scale.Z / divisor.Z);
}
