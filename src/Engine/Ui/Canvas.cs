using System.Numerics;

namespace Engine;

/// <summary>
/// What elements are drawn on. It covers the screen, or hangs in the scene as a small one.
/// Inside another canvas it only groups.
/// </summary>
public class Canvas : Element
{
    public Canvas() => Pin = Pin.Fill;

    /// <summary>Canvases with a higher one lie on top.</summary>
    public int Order
    {
        get;
        set
        {
            field = value;
            Host?.Screen.SortCanvases();
        }
    }

    /// <summary>Hangs in the scene, with 100 units to a metre: the scale is set to that. It takes no touches.</summary>
    public bool InWorld
    {
        get;
        set
        {
            field = value;
            (Pin, LocalScale) = value ? (Pin.Center, new(0.01f)) : (Pin.Fill, Vector3.One);
        }
    }

    /// <summary>What it shows, if it stands for itself.</summary>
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
