namespace Engine;

/// <summary>The layout roots to rebuild before the next frame is drawn.</summary>
internal sealed class LayoutQueue(Host host)
{
    private const int MaxRebuildsPerFrame = 10_000;

    private readonly List<Element> queued = [];
    private readonly List<Element> sizeChecks = [];
    private Element? current;
    private bool needsSecondPass;
    private int axis;

    /// <summary>True while a layout is positioning items; those changes must not schedule another pass.</summary>
    public bool IsPutting { get; set; }

    public void Mark(Element element)
    {
        // Changes made by the running pass need no second pass, unless a nested layout was measured with the old width.
        bool invalidatesPass = !IsPutting || (axis == 0 && element.Layout != null);
        if (IsPutting && element.IsPlaced)
        {
            needsSecondPass |= invalidatesPass;
            return;
        }

        var root = FindLayoutRoot(element);
        if (root == current)
        {
            needsSecondPass |= invalidatesPass;
        }
        else if (!root.IsLayoutWaiting)
        {
            root.IsLayoutWaiting = true;
            queued.Add(root);
        }
    }

    /// <summary>Queues a check of the element's natural size after its content changed.</summary>
    public void Doubt(Element element)
    {
        if (!element.IsNaturalSizeInDoubt)
        {
            element.IsNaturalSizeInDoubt = true;
            sizeChecks.Add(element);
        }
    }

    public void Run()
    {
        for (int i = 0; i < sizeChecks.Count; i++)
        {
            sizeChecks[i].IsNaturalSizeInDoubt = false;
            host.Guard(sizeChecks[i], static item => ((Element)item).CheckNaturalSize());
        }

        sizeChecks.Clear();
        for (int i = 0; i < queued.Count && i < MaxRebuildsPerFrame; i++)
        {
            var element = queued[i];
            element.IsLayoutWaiting = false;
            if (element.ActiveInScene)
            {
                host.Guard(element, static item => item.Host!.Screen.Layouts.Rebuild((Element)item));
            }
        }

        foreach (var element in queued)
        {
            element.IsLayoutWaiting = false;
        }

        queued.Clear();
    }

    /// <summary>Lays out widths, then heights, and repeats once if a width changed after it was used.</summary>
    public void Rebuild(Element root)
    {
        var (before, neededSecondPass, wasArranging, wasAxis) = (current, needsSecondPass, IsPutting, axis);
        (current, needsSecondPass, IsPutting) = (root, false, false);
        try
        {
            Pass(root);
            if (needsSecondPass)
            {
                Pass(root);
            }
        }
        finally
        {
            (current, needsSecondPass, IsPutting, axis) = (before, neededSecondPass, wasArranging, wasAxis);
        }
    }

    private void Pass(Element root)
    {
        for (axis = 0; axis < 2; axis++)
        {
            Measure(root, axis);
            if (!root.IsPlaced && root.Fit is ContentFit { Active: true } fit)
            {
                IsPutting = true;
                fit.Apply(axis);
                IsPutting = false;
            }

            Place(root, axis);
        }
    }

    private static void Measure(Element element, int passAxis)
    {
        if (element.Layout is not { Works: true } layout)
        {
            return;
        }

        foreach (var item in layout.Gather())
        {
            Measure(item, passAxis);
        }

        layout.CallMeasure(passAxis);
    }

    private static void Place(Element element, int passAxis)
    {
        if (element.Layout is not { Works: true } layout)
        {
            return;
        }

        layout.CallPlace(passAxis);
        foreach (var item in layout.Gathered)
        {
            Place(item, passAxis);
        }
    }

    /// <summary>The highest element that a change can affect: the nearest ancestor whose size doesn't depend on its content.</summary>
    private static Element FindLayoutRoot(Element element)
    {
        while (element.IsPlaced)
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
