using System.Numerics;

namespace Engine;

/// <summary>
/// The root of a UI hierarchy, in screen space or world space.
/// A canvas nested in another one only groups its children.
/// </summary>
public class Canvas : Element
{
    public Canvas() => Pin = Pin.Fill;

    /// <summary>The sort order: higher canvases are drawn on top.</summary>
    public int Order
    {
        get;
        set
        {
            field = value;
            Host?.Screen.SortCanvases();
        }
    }

    /// <summary>Places the canvas in the 3D scene and scales it to 100 units per metre. World-space canvases receive no input.</summary>
    public bool InWorld
    {
        get;
        set
        {
            field = value;
            (Pin, LocalScale) = value ? (Pin.Center, new(0.01f)) : (Pin.Fill, Vector3.One);
        }
    }

    /// <summary>Null for nested canvases.</summary>
    internal Sheet? OwnSheet { get; private set; }

    internal override Vector2 ParentSize => InWorld ? Vector2.Zero : base.ParentSize;

    internal override void ActivityChanged()
    {
        if (ActiveInScene && Parent is not Element)
        {
            OwnSheet ??= new Sheet(this);
            Host!.Screen.Join(this);
        }
        else
        {
            OwnSheet = Parent is Element ? null : OwnSheet;
            Host!.Screen.Leave(this);
        }

        base.ActivityChanged();
    }
}
