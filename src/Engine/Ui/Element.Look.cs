namespace Engine;

/// <summary>What an element shows, and how it is kept in its canvas.</summary>
public partial class Element
{
    /// <summary>What it painted last; none for those that show nothing themselves.</summary>
    internal Look? Painted;

    /// <summary>The canvas sheet that shows it, its place there, and the build of the sheet for which that holds.</summary>
    internal Sheet? Sheet;
    internal int SheetSlot = -1, SheetBuild = -1;
    internal bool IsSheetWaiting, IsLookStale = true;

    private float alpha = 1;
    private bool visible = true, clips, ignoresClip;

    /// <summary>Fades it and all below.</summary>
    public float Alpha
    {
        get => alpha;
        set
        {
            if (alpha != value)
            {
                alpha = value;
                MarkFaded();
            }
        }
    }

    /// <summary>Off, it and all below are neither drawn nor touched, but run on.</summary>
    public bool Visible
    {
        get => visible;
        set => SetStructure(ref visible, value);
    }

    /// <summary>Nothing below is drawn or touched outside its rectangle.</summary>
    public bool Clips
    {
        get => clips;
        set => SetStructure(ref clips, value);
    }

    /// <summary>It and all below are not cut off by those above.</summary>
    public bool IgnoresClip
    {
        get => ignoresClip;
        set => SetStructure(ref ignoresClip, value);
    }

    internal float ActualAlpha => Parent is Element parent ? parent.ActualAlpha * alpha : alpha;

    /// <summary>
    /// Write what it shows, in its own space with the pivot at 0. Called when <see cref="MarkLook"/> was, not each frame:
    /// place, scale, turn and <see cref="Alpha"/> are applied by the canvas.
    /// </summary>
    protected virtual void Paint(Painter painter) { }

    /// <summary>What it shows has changed: have it painted again before the next frame.</summary>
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

    internal void CallPaint(Painter painter) => Paint(painter);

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
                Log.Write($"{this} lies on no canvas and can't be seen.");
            }
        }

        (Parent as Element)?.MarkLayout();
    }

    /// <summary>Other elements are drawn than before, or in another order.</summary>
    internal void MarkStructure()
    {
        for (SceneObject? above = this; above != null; above = above.Parent)
        {
            if (above is Canvas { OwnSheet: { } sheet })
            {
                sheet.IsStale = true;
                return;
            }
        }
    }

    private void MarkFaded()
    {
        Sheet?.Mark(this);
        foreach (var child in Children)
        {
            (child as Element)?.MarkFaded();
        }
    }

    private void SetStructure(ref bool field, bool value)
    {
        if (field != value)
        {
            field = value;
            MarkStructure();
        }
    }
}
