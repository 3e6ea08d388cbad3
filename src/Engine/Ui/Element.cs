using System.Numerics;

namespace Engine;

/// <summary>A UI node: a rectangle anchored to its parent's. One canvas unit is 1/1080 of the screen width.</summary>
public partial class Element : SceneObject
{
    private Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f);
    private Vector2 position, size;
    private float depth;

    /// <summary>Sets anchors and pivot together.</summary>
    public Pin Pin
    {
        get => new(anchorMin, anchorMax, pivot);
        set
        {
            if (Pin != value)
            {
                (anchorMin, anchorMax, pivot) = value;
                MarkResized();
            }
        }
    }

    /// <summary>The normalised point in the parent to which the lower left corner is anchored.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Pin = Pin with { AnchorMin = value };
    }

    /// <summary>The normalised point in the parent to which the upper right corner is anchored.</summary>
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Pin = Pin with { AnchorMax = value };
    }

    /// <summary>The normalised point in the element that is positioned, and about which it rotates and scales.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Pin = Pin with { Pivot = value };
    }

    /// <summary>The pivot's offset from the anchors.</summary>
    public Vector2 Position
    {
        get => position;
        set
        {
            if (position != value)
            {
                position = value;
                MarkMoved();
            }
        }
    }

    /// <summary>The size added to the span between the anchors; the full size if the anchors coincide.</summary>
    public Vector2 Size
    {
        get => size;
        set
        {
            explicitSize = value;
            Resize(value);
        }
    }

    /// <summary>The lower left corner's offset from its anchor.</summary>
    public Vector2 OffsetMin
    {
        get => position - size * pivot;
        set
        {
            var newSize = OffsetMax - value;
            Position = value + newSize * pivot;
            Size = newSize;
        }
    }

    /// <summary>The upper right corner's offset from its anchor.</summary>
    public Vector2 OffsetMax
    {
        get => position + size * (Vector2.One - pivot);
        set
        {
            var newSize = value - OffsetMin;
            Position = value - newSize * (Vector2.One - pivot);
            Size = newSize;
        }
    }

    /// <summary>The final size. Computed on demand, so it is valid before the first layout pass.</summary>
    public Vector2 ActualSize => anchorMin == anchorMax ? size : ParentSize * (anchorMax - anchorMin) + size;

    /// <summary>The rectangle in local space, with the pivot at the origin.</summary>
    public Area Rectangle
    {
        get
        {
            var actual = ActualSize;
            return new(-actual.X * pivot.X, -actual.Y * pivot.Y, actual.X, actual.Y);
        }
    }

    /// <summary>The size that the anchors refer to.</summary>
    internal virtual Vector2 ParentSize => Parent is Element parent ? parent.ActualSize : Screen.Size;

    internal override Vector3 PlaceInParent
    {
        get => new(AnchorPoint + position, depth);
        set
        {
            if (value != PlaceInParent)
            {
                depth = value.Z;
                position = new Vector2(value.X, value.Y) - AnchorPoint;
                MarkMoved();
            }
        }
    }

    /// <summary>The origin of <see cref="Position"/>, in the parent's space.</summary>
    private Vector2 AnchorPoint
    {
        get
        {
            var anchor = anchorMin + (anchorMax - anchorMin) * pivot;
            return anchor == ParentPivot ? Vector2.Zero : ParentSize * (anchor - ParentPivot);
        }
    }

    private Vector2 ParentPivot => Parent is Element parent ? parent.pivot : Vector2.Zero;

    /// <summary>A corner in canvas space: 0 is bottom left, 1 top left, 2 top right, 3 bottom right.</summary>
    public Vector2 Corner(int index)
    {
        var rectangle = Rectangle;
        return Vector2.Transform(
            new(index is 0 or 1 ? rectangle.X : rectangle.Right, index is 0 or 3 ? rectangle.Y : rectangle.Top), World);
    }

    /// <summary>True if a canvas point lies inside the transformed rectangle.</summary>
    public bool Contains(Vector2 point)
    {
        ref readonly var world = ref World;
        float determinant = world.M11 * world.M22 - world.M12 * world.M21;
        if (!(MathF.Abs(determinant) > 1e-9f))
        {
            return false; // zero scale
        }

        float x = point.X - world.M41, y = point.Y - world.M42;
        return Rectangle.Contains(new((x * world.M22 - y * world.M21) / determinant, (y * world.M11 - x * world.M12) / determinant));
    }

    /// <summary>
    /// Temporarily moves the element to the top of another layer, keeping its on-screen transform. Its former parent's layout
    /// is suspended until the element is restored.
    /// </summary>
    public Lifted LiftTo(Element layer) => new(this, layer);

    /// <summary>The number of nested lifts in effect.</summary>
    internal int LiftNumber { get; set; }

    /// <summary>The state needed to restore the element's rectangle and layout size.</summary>
    internal (Pin Pin, Vector2 Position, Vector2 Size, Vector2 ExplicitSize) Placement
    {
        get => (Pin, position, size, explicitSize);
        set
        {
            (Pin, Position, explicitSize) = (value.Pin, value.Position, value.ExplicitSize);
            Resize(value.Size);
        }
    }

    /// <summary>Collapses the anchors to a point, so that the size no longer depends on the parent.</summary>
    internal void StandAlone()
    {
        var (actual, localPosition) = (ActualSize, PlaceInParent);
        Pin = Pin.Center with { Pivot = pivot };
        Resize(actual);
        PlaceInParent = localPosition;
    }

    private void Resize(Vector2 value)
    {
        if (size != value)
        {
            size = value;
            MarkResized();
        }
    }

    /// <summary>Invalidates the transform, geometry and layout after a resize, also for children with stretched anchors.</summary>
    internal void MarkResized()
    {
        MarkMoved();
        MarkLook();
        UpdateLayoutAfterResize();
        foreach (var child in Children)
        {
            if (child is Element element && element.anchorMin != element.anchorMax)
            {
                element.MarkResized();
            }
        }
    }
}
