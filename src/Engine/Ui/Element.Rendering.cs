namespace Engine;

/// <summary>Rendering state, and the element's bookkeeping in its canvas mesh.</summary>
public partial class Element
{
    /// <summary>The cached quads; null for elements that draw nothing themselves.</summary>
    internal Look? Painted;

    /// <summary>The mesh that contains this element. The slot below is valid only for the recorded build of that mesh.</summary>
    internal Sheet? Sheet;
    internal int SheetSlot = -1, SheetBuild = -1;
    internal bool IsSheetWaiting, IsLookStale = true;

    private float alpha = 1;
    private bool visible = true, clips, ignoresClip;

    /// <summary>The opacity, multiplied into all descendants.</summary>
    public float Alpha
    {
        get => alpha;
        set
        {
            if (alpha != value)
            {
                alpha = value;
                InvalidateAlpha();
            }
        }
    }

    /// <summary>If false, the element and its descendants are neither drawn nor hit, but still update.</summary>
    public bool Visible
    {
        get => visible;
        set => SetAndInvalidateCanvas(ref visible, value);
    }

    /// <summary>Clips the drawing and hit testing of descendants to this element's rectangle.</summary>
    public bool Clips
    {
        get => clips;
        set => SetAndInvalidateCanvas(ref clips, value);
    }

    /// <summary>Exempts this element and its descendants from the clipping of ancestors.</summary>
    public bool IgnoresClip
    {
        get => ignoresClip;
        set => SetAndInvalidateCanvas(ref ignoresClip, value);
    }

    internal float ActualAlpha => Parent is Element parent ? parent.ActualAlpha * alpha : alpha;

    /// <summary>
    /// Writes the element's quads in local space, with the pivot at the origin. Called only after <see cref="MarkLook"/>,
    /// not every frame: the canvas applies the transform and <see cref="Alpha"/>.
    /// </summary>
    protected virtual void Paint(Painter writer) { }

    /// <summary>Schedules a call of <see cref="Paint"/> before the next frame is drawn.</summary>
    protected void MarkLook()
    {
        if (Host != null && (IsPlaced || Fit is ContentFit))
        {
            Host.Screen.Layouts.Doubt(this);
        }

        if (!IsLookStale)
        {
            IsLookStale = true;
            Sheet?.Mark(this);
        }
    }

    internal void CallPaint(Painter writer) => Paint(writer);

    internal override void OnMoved() => Sheet?.Mark(this);

    internal override void OnChildrenChanged()
    {
        MarkStructure();
        MarkLayout();
    }

    internal override void OnParentChanged()
    {
        if (anchorMin != anchorMax)
        {
            MarkResized();
        }
    }

    internal override void ActivityChanged()
    {
        base.ActivityChanged();
        MarkStructure();
        if (!ActiveInScene)
        {
            Host!.Screen.Touching.Forget(this);
        }
        else
        {
            MarkLayout();
            if (Parent is not Element && this is not Canvas && PoolEntry == null)
            {
                Log.Write($"{this} is not on a canvas and will not be drawn.");
            }
        }

        (Parent as Element)?.MarkLayout();
    }

    /// <summary>Schedules a full rebuild of the canvas mesh, needed when the set or order of drawn elements changes.</summary>
    internal void MarkStructure()
    {
        for (SceneObject? ancestor = this; ancestor != null; ancestor = ancestor.Parent)
        {
            if (ancestor is Canvas { OwnSheet: { } mesh })
            {
                mesh.IsStale = true;
                return;
            }
        }
    }

    private void InvalidateAlpha()
    {
        Sheet?.Mark(this);
        foreach (var child in Children)
        {
            (child as Element)?.InvalidateAlpha();
        }
    }

    private void SetAndInvalidateCanvas(ref bool field, bool value)
    {
        if (field != value)
        {
            field = value;
            MarkStructure();
        }
    }
}
