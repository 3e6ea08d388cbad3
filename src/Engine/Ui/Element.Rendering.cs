namespace Engine;

/// <summary>Rendering state, and the element's bookkeeping in its canvas mesh.</summary>
public partial class Element
{
    /// <summary>The cached quads; null for elements that draw nothing themselves.</summary>
    internal ElementGeometry? Geometry;

    /// <summary>The mesh that contains this element. The slot below is valid only for the recorded build of that mesh.</summary>
    internal CanvasMesh? CanvasMesh;
    internal int MeshSlot = -1, MeshBuild = -1;
    internal bool IsMeshUpdateQueued, IsGeometryDirty = true;

    private float _alpha = 1;
    private bool _visible = true, _clips, _ignoresClip;

    /// <summary>The opacity, multiplied into all descendants.</summary>
    public float Alpha
    {
        get => _alpha;
        set
        {
            if (_alpha != value)
            {
                _alpha = value;
                InvalidateAlpha();
            }
        }
    }

    /// <summary>If false, the element and its descendants are neither drawn nor hit, but still update.</summary>
    public bool Visible
    {
        get => _visible;
        set => SetAndInvalidateCanvas(ref _visible, value);
    }

    /// <summary>Clips the drawing and hit testing of descendants to this element's rectangle.</summary>
    public bool ClipsChildren
    {
        get => _clips;
        set => SetAndInvalidateCanvas(ref _clips, value);
    }

    /// <summary>Exempts this element and its descendants from the clipping of ancestors.</summary>
    public bool IgnoresClip
    {
        get => _ignoresClip;
        set => SetAndInvalidateCanvas(ref _ignoresClip, value);
    }

    internal float ActualAlpha => Parent is Element parent ? parent.ActualAlpha * _alpha : _alpha;

    /// <summary>
    /// Writes the element's quads in local space, with the pivot at the origin. Called only after <see cref="InvalidateGeometry"/>,
    /// not every frame: the canvas applies the transform and <see cref="Alpha"/>.
    /// </summary>
    protected virtual void Paint(QuadWriter writer) { }

    /// <summary>Schedules a call of <see cref="Paint"/> before the next frame is drawn.</summary>
    protected void InvalidateGeometry()
    {
        if (Host != null && (IsDrivenByLayout || Fitter is ContentFitter))
        {
            Host.Ui.Layouts.EnqueueSizeCheck(this);
        }

        if (!IsGeometryDirty)
        {
            IsGeometryDirty = true;
            CanvasMesh?.MarkDirty(this);
        }
    }

    internal void CallPaint(QuadWriter writer) => Paint(writer);

    internal override void OnTransformChanged() => CanvasMesh?.MarkDirty(this);

    internal override void OnChildrenChanged()
    {
        InvalidateCanvas();
        InvalidateLayout();
    }

    internal override void OnParentChanged()
    {
        if (_anchorMin != _anchorMax)
        {
            InvalidateSize();
        }
    }

    internal override void OnActiveChanged()
    {
        base.OnActiveChanged();
        InvalidateCanvas();
        if (!ActiveInScene)
        {
            Host!.Ui.Dispatcher.CancelInput(this);
        }
        else
        {
            InvalidateLayout();
            if (Parent is not Element && this is not Canvas && PoolEntry == null)
            {
                Log.Write($"{this} is not on a canvas and will not be drawn.");
            }
        }

        (Parent as Element)?.InvalidateLayout();
    }

    /// <summary>Schedules a full rebuild of the canvas mesh, needed when the set or order of drawn elements changes.</summary>
    internal void InvalidateCanvas()
    {
        for (SceneObject? ancestor = this; ancestor != null; ancestor = ancestor.Parent)
        {
            if (ancestor is Canvas { OwnMesh: { } mesh })
            {
                mesh.NeedsRebuild = true;
                return;
            }
        }
    }

    private void InvalidateAlpha()
    {
        CanvasMesh?.MarkDirty(this);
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
            InvalidateCanvas();
        }
    }
}
