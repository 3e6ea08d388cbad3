using System.Numerics;

namespace Engine;

/// <summary>A thing on the screen: a rectangle that is tied to its parent's. One unit is a 1080th of the screen's width.</summary>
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

    /// <summary>The point of the parent that the lower left corner follows.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Pin = Pin with { AnchorMin = value };
    }

    /// <summary>The point of the parent that the upper right corner follows.</summary>
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Pin = Pin with { AnchorMax = value };
    }

    /// <summary>The own point that is placed, and about which it turns and grows.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Pin = Pin with { Pivot = value };
    }

    /// <summary>Where the pivot is, counted from the anchors.</summary>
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

    /// <summary>How much larger it is than the space between its anchors: its whole size where they are one point.</summary>
    public Vector2 Size
    {
        get => size;
        set
        {
            givenSize = value;
            Resize(value);
        }
    }

    /// <summary>The lower left corner, counted from its anchor.</summary>
    public Vector2 OffsetMin
    {
        get => position - size * pivot;
        set
        {
            var grown = OffsetMax - value;
            Position = value + grown * pivot;
            Size = grown;
        }
    }

    /// <summary>The upper right corner, counted from its anchor.</summary>
    public Vector2 OffsetMax
    {
        get => position + size * (Vector2.One - pivot);
        set
        {
            var grown = value - OffsetMin;
            Position = value - grown * (Vector2.One - pivot);
            Size = grown;
        }
    }

    /// <summary>Right at once, also before the first layout.</summary>
    public Vector2 ActualSize => anchorMin == anchorMax ? size : ParentSize * (anchorMax - anchorMin) + size;

    /// <summary>Its rectangle in its own space, where the pivot is 0.</summary>
    public Area Rectangle
    {
        get
        {
            var actual = ActualSize;
            return new(-actual.X * pivot.X, -actual.Y * pivot.Y, actual.X, actual.Y);
        }
    }

    /// <summary>The size of what its anchors are counted in.</summary>
    internal virtual Vector2 ParentSize => Parent is Element parent ? parent.ActualSize : Screen.Size;

    internal override Vector3 PlaceInParent
    {
        get => new(AnchorPlace + position, depth);
        set
        {
            if (value != PlaceInParent)
            {
                depth = value.Z;
                position = new Vector2(value.X, value.Y) - AnchorPlace;
                MarkMoved();
            }
        }
    }

    /// <summary>The place from which <see cref="Position"/> counts, in the parent's space.</summary>
    private Vector2 AnchorPlace
    {
        get
        {
            var anchor = anchorMin + (anchorMax - anchorMin) * pivot;
            return anchor == ParentPivot ? Vector2.Zero : ParentSize * (anchor - ParentPivot);
        }
    }

    private Vector2 ParentPivot => Parent is Element parent ? parent.pivot : Vector2.Zero;

    /// <summary>A corner on the canvas: bottom left, top left, top right, bottom right.</summary>
    public Vector2 Corner(int index)
    {
        var rectangle = Rectangle;
        return Vector2.Transform(
            new(index is 0 or 1 ? rectangle.X : rectangle.Right, index is 0 or 3 ? rectangle.Y : rectangle.Top), World);
    }

    /// <summary>Whether a point of the canvas lies in the rectangle, as it is placed, turned and scaled.</summary>
    public bool Contains(Vector2 point)
    {
        ref readonly var world = ref World;
        float area = world.M11 * world.M22 - world.M12 * world.M21;
        if (!(MathF.Abs(area) > 1e-9f))
        {
            return false; // scaled to nothing
        }

        float x = point.X - world.M41, y = point.Y - world.M42;
        return Rectangle.Contains(new((x * world.M22 - y * world.M21) / area, (y * world.M11 - x * world.M12) / area));
    }

    /// <summary>Move it to another layer, over what lies there, exactly as it is drawn now but not clipped. Its old layout rests until it is put back.</summary>
    public Lifted LiftTo(Element layer) => new(this, layer);

    /// <summary>How many times it is lifted now.</summary>
    internal int LiftNumber { get; set; }

    /// <summary>What it needs to stand again as it did, in a layout too.</summary>
    internal (Pin Pin, Vector2 Position, Vector2 Size, Vector2 Given) Placement
    {
        get => (Pin, position, size, givenSize);
        set
        {
            (Pin, Position, givenSize) = (value.Pin, value.Position, value.Given);
            Resize(value.Size);
        }
    }

    /// <summary>Keep its size whatever its parent's is.</summary>
    internal void StandAlone()
    {
        var (actual, place) = (ActualSize, PlaceInParent);
        Pin = Pin.Center with { Pivot = pivot };
        Resize(actual);
        PlaceInParent = place;
    }

    private void Resize(Vector2 value)
    {
        if (size != value)
        {
            size = value;
            MarkResized();
        }
    }

    /// <summary>Its rectangle changed, and with it the place of all below and the size of those who follow its edges.</summary>
    internal void MarkResized()
    {
        MarkMoved();
        MarkLook();
        ResizedForLayout();
        foreach (var child in Children)
        {
            if (child is Element element && element.anchorMin != element.anchorMax)
            {
                element.MarkResized();
            }
        }
    }
}
