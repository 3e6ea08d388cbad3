using System.Numerics;

namespace Engine;

/// <summary>A UI node: a rectangle anchored to its parent's. One canvas unit is 1/1080 of the screen width.</summary>
public partial class Element : SceneObject
{
    private Vector2 _anchorMin = new(0.5f);
    private Vector2 _anchorMax = new(0.5f);
    private Vector2 _pivot = new(0.5f);
    private Vector2 _position, _size;
    private float _depth;

    /// <summary>Sets anchors and pivot together.</summary>
    public Anchor Anchor
    {
        get => new(_anchorMin, _anchorMax, _pivot);
        set
        {
            if (Anchor != value)
            {
                (_anchorMin, _anchorMax, _pivot) = value;
                InvalidateSize();
            }
        }
    }

    /// <summary>The normalised point in the parent to which the lower left corner is anchored.</summary>
    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Anchor = Anchor with { AnchorMin = value };
    }

    /// <summary>The normalised point in the parent to which the upper right corner is anchored.</summary>
    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Anchor = Anchor with { AnchorMax = value };
    }

    /// <summary>The normalised point in the element that is positioned, and about which it rotates and scales.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Anchor = Anchor with { Pivot = value };
    }

    /// <summary>The pivot's offset from the anchors.</summary>
    public Vector2 Position
    {
        get => _position;
        set
        {
            if (_position != value)
            {
                _position = value;
                InvalidateTransform();
            }
        }
    }

    /// <summary>The size added to the span between the anchors; the full size if the anchors coincide.</summary>
    public Vector2 Size
    {
        get => _size;
        set
        {
            _explicitSize = value;
            Resize(value);
        }
    }

    /// <summary>The lower left corner's offset from its anchor.</summary>
    public Vector2 OffsetMin
    {
        get => _position - _size * _pivot;
        set
        {
            var newSize = OffsetMax - value;
            Position = value + newSize * _pivot;
            Size = newSize;
        }
    }

    /// <summary>The upper right corner's offset from its anchor.</summary>
    public Vector2 OffsetMax
    {
        get => _position + _size * (Vector2.One - _pivot);
        set
        {
            var newSize = value - OffsetMin;
            Position = value - newSize * (Vector2.One - _pivot);
            Size = newSize;
        }
    }

    /// <summary>The final size. Computed on demand, so it is valid before the first layout pass.</summary>
    public Vector2 ActualSize => _anchorMin == _anchorMax ? _size : ParentSize * (_anchorMax - _anchorMin) + _size;

    /// <summary>The rectangle in local space, with the pivot at the origin.</summary>
    public Rect Rectangle
    {
        get
        {
            var actual = ActualSize;
            return new(-actual.X * _pivot.X, -actual.Y * _pivot.Y, actual.X, actual.Y);
        }
    }

    /// <summary>The size that the anchors refer to.</summary>
    internal virtual Vector2 ParentSize => Parent is Element parent ? parent.ActualSize : Screen.Size;

    internal override Vector3 PositionInParent
    {
        get => new(AnchorPoint + _position, _depth);
        set
        {
            if (value != PositionInParent)
            {
                _depth = value.Z;
                _position = new Vector2(value.X, value.Y) - AnchorPoint;
                InvalidateTransform();
            }
        }
    }

    /// <summary>The origin of <see cref="Position"/>, in the parent's space.</summary>
    private Vector2 AnchorPoint
    {
        get
        {
            var anchor = _anchorMin + (_anchorMax - _anchorMin) * _pivot;
            return anchor == ParentPivot ? Vector2.Zero : ParentSize * (anchor - ParentPivot);
        }
    }

    private Vector2 ParentPivot => Parent is Element parent ? parent._pivot : Vector2.Zero;

    /// <summary>A corner in canvas space: 0 is bottom left, 1 top left, 2 top right, 3 bottom right.</summary>
    public Vector2 GetCorner(int index)
    {
        var rectangle = Rectangle;
        return Vector2.Transform(
            new(index is 0 or 1 ? rectangle.X : rectangle.Right, index is 0 or 3 ? rectangle.Y : rectangle.Top), WorldMatrix);
    }

    /// <summary>True if a canvas point lies inside the transformed rectangle.</summary>
    public bool Contains(Vector2 point)
    {
        ref readonly var world = ref WorldMatrix;
        float determinant = world.M11 * world.M22 - world.M12 * world.M21;
        if (!(MathF.Abs(determinant) > 1e-9f))
        {
            return false; // zero scale
        }

        float x = point.X - world.M41;
        float y = point.Y - world.M42;
        return Rectangle.Contains(new((x * world.M22 - y * world.M21) / determinant, (y * world.M11 - x * world.M12) / determinant));
    }

    /// <summary>
    /// Temporarily moves the element to the top of another layer, keeping its on-screen transform. Its former parent's layout
    /// is suspended until the element is restored.
    /// </summary>
    public LiftHandle LiftTo(Element layer) => new(this, layer);

    /// <summary>The number of nested lifts in effect.</summary>
    internal int LiftDepth { get; set; }

    /// <summary>The state needed to restore the element's rectangle and layout size.</summary>
    internal (Anchor Pin, Vector2 Position, Vector2 Size, Vector2 ExplicitSize) Placement
    {
        get => (Anchor, _position, _size, _explicitSize);
        set
        {
            Anchor = value.Pin;
            Position = value.Position;
            _explicitSize = value.ExplicitSize;
            Resize(value.Size);
        }
    }

    /// <summary>Collapses the anchors to a point, so that the size no longer depends on the parent.</summary>
    internal void FreezeSize()
    {
        var actual = ActualSize;
        var localPosition = PositionInParent;
        Anchor = Anchor.Center with { Pivot = _pivot };
        Resize(actual);
        PositionInParent = localPosition;
    }

    private void Resize(Vector2 value)
    {
        if (_size != value)
        {
            _size = value;
            InvalidateSize();
        }
    }

    /// <summary>Invalidates the transform, geometry and layout after a resize, also for children with stretched anchors.</summary>
    internal void InvalidateSize()
    {
        InvalidateTransform();
        InvalidateGeometry();
        UpdateLayoutAfterResize();
        foreach (var child in Children)
        {
            if (child is Element element && element._anchorMin != element._anchorMax)
            {
                element.InvalidateSize();
            }
        }
    }
}
