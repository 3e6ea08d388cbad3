using System.Numerics;

namespace Engine;

/// <summary>
/// The root of a UI hierarchy, in screen space or world space.
/// A canvas nested in another one only groups its children.
/// </summary>
public class Canvas : Element
{
    public Canvas() => Anchor = Anchor.Fill;

    /// <summary>The sort order: higher canvases are drawn on top.</summary>
    public int Order
    {
        get;
        set
        {
            field = value;
            Host?.Ui.SortCanvases();
        }
    }

    /// <summary>Places the canvas in the 3D scene and scales it to 100 units per metre. World-space canvases receive no input.</summary>
    /// <remarks>Set it before the canvas's place, which it resets.</remarks>
    public bool IsWorldSpace
    {
        get;
        init
        {
            field = value;
            (Anchor, LocalScale) = value ? (Anchor.Center, new(0.01f)) : (Anchor.Fill, Vector3.One);
        }
    }

    /// <summary>True to fade out a world-space canvas while it would cover a nearer one that has this set too.</summary>
    public bool YieldsToNearer { get; set; }

    /// <summary>Null for nested canvases.</summary>
    internal CanvasMesh? OwnMesh { get; private set; }

    internal override Vector2 ParentSize => IsWorldSpace ? Vector2.Zero : base.ParentSize;

    internal override void OnActiveChanged()
    {
        if (ActiveInScene && Parent is not Element)
        {
            OwnMesh ??= IsWorldSpace ? new WorldCanvasMesh(this) : new CanvasMesh(this);
            Host!.Ui.Register(this);
        }
        else
        {
            OwnMesh = Parent is Element ? null : OwnMesh;
            Host!.Ui.Unregister(this);
        }

        base.OnActiveChanged();
    }
}
