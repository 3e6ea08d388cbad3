namespace Engine;

/// <summary>The layout roots to rebuild before the next frame is drawn.</summary>
internal sealed class LayoutQueue(Host host)
{
    private const int MaxRebuildsPerFrame = 10_000;

    private readonly List<Element> _queued = [];
    private readonly List<Element> _sizeChecks = [];
    private Element? _current;
    private bool _needsSecondPass;
    private int _axis;

    /// <summary>True while a layout is positioning items; those changes must not schedule another pass.</summary>
    public bool IsArranging { get; set; }

    public void Enqueue(Element element)
    {
        // Changes made by the running pass need no second pass, unless a nested layout was measured with the old width.
        bool invalidatesPass = !IsArranging || (_axis == 0 && element.Layout != null);
        if (IsArranging && element.IsDrivenByLayout)
        {
            _needsSecondPass |= invalidatesPass;
            return;
        }

        var root = FindLayoutRoot(element);
        if (root == _current)
        {
            _needsSecondPass |= invalidatesPass;
        }
        else if (!root.IsLayoutQueued)
        {
            root.IsLayoutQueued = true;
            _queued.Add(root);
        }
    }

    /// <summary>Queues a check of the element's natural size after its content changed.</summary>
    public void EnqueueSizeCheck(Element element)
    {
        if (!element.IsSizeCheckQueued)
        {
            element.IsSizeCheckQueued = true;
            _sizeChecks.Add(element);
        }
    }

    public void Run()
    {
        for (int i = 0; i < _sizeChecks.Count; i++)
        {
            _sizeChecks[i].IsSizeCheckQueued = false;
            host.InvokeGuarded(_sizeChecks[i], static item => ((Element)item).CheckNaturalSize());
        }

        _sizeChecks.Clear();
        for (int i = 0; i < _queued.Count && i < MaxRebuildsPerFrame; i++)
        {
            var element = _queued[i];
            element.IsLayoutQueued = false;
            if (element.ActiveInScene)
            {
                host.InvokeGuarded(element, static item => item.Host!.Ui.Layouts.Rebuild((Element)item));
            }
        }

        foreach (var element in _queued)
        {
            element.IsLayoutQueued = false;
        }

        _queued.Clear();
    }

    /// <summary>Lays out widths, then heights, and repeats once if a width changed after it was used.</summary>
    public void Rebuild(Element root)
    {
        var before = _current;
        bool neededSecondPass = _needsSecondPass;
        bool wasArranging = IsArranging;
        int wasAxis = _axis;
        _current = root;
        _needsSecondPass = false;
        IsArranging = false;
        try
        {
            Pass(root);
            if (_needsSecondPass)
            {
                Pass(root);
            }
        }
        finally
        {
            _current = before;
            _needsSecondPass = neededSecondPass;
            IsArranging = wasArranging;
            _axis = wasAxis;
        }
    }

    private void Pass(Element root)
    {
        for (_axis = 0; _axis < 2; _axis++)
        {
            Measure(root, _axis);
            if (!root.IsDrivenByLayout && root.Fitter is ContentFitter fit)
            {
                IsArranging = true;
                fit.Apply(_axis);
                IsArranging = false;
            }

            Place(root, _axis);
        }
    }

    private static void Measure(Element element, int passAxis)
    {
        if (element.Layout is not { IsSuspended: false } layout)
        {
            return;
        }

        foreach (var item in layout.CollectItems())
        {
            Measure(item, passAxis);
        }

        layout.CallMeasure(passAxis);
    }

    private static void Place(Element element, int passAxis)
    {
        if (element.Layout is not { IsSuspended: false } layout)
        {
            return;
        }

        layout.CallArrange(passAxis);
        foreach (var item in layout.CollectedItems)
        {
            Place(item, passAxis);
        }
    }

    /// <summary>The highest element that a change can affect: the nearest ancestor whose size doesn't depend on its content.</summary>
    private static Element FindLayoutRoot(Element element)
    {
        while (element.IsDrivenByLayout)
        {
            element = (Element)element.Parent!;
            if (element.HasFixedSize)
            {
                break;
            }
        }

        return element;
    }
}
