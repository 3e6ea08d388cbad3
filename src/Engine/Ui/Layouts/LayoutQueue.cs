namespace Engine;

/// <summary>The elements whose children have to be placed before the next frame.</summary>
internal sealed class LayoutQueue(Host host)
{
    private const int MostPasses = 10_000;

    private readonly List<Element> waiting = [];
    private readonly List<Element> inDoubt = [];
    private Element? current;
    private bool again;
    private int axis;

    /// <summary>While a layout itself sets places: that is no reason for another one.</summary>
    public bool IsPutting { get; set; }

    public void Mark(Element element)
    {
        // What the running pass itself sets is no reason for another one, unless a width was used before.
        bool isNews = !IsPutting || (axis == 0 && element.Layout != null);
        if (IsPutting && element.IsPlaced)
        {
            again |= isNews;
            return;
        }

        var top = TopOf(element);
        if (top == current)
        {
            again |= isNews;
        }
        else if (!top.IsLayoutWaiting)
        {
            top.IsLayoutWaiting = true;
            waiting.Add(top);
        }
    }

    /// <summary>The look of an element changed: perhaps it needs more room now.</summary>
    public void Doubt(Element element)
    {
        if (!element.IsNaturalSizeInDoubt)
        {
            element.IsNaturalSizeInDoubt = true;
            inDoubt.Add(element);
        }
    }

    public void Run()
    {
        for (int i = 0; i < inDoubt.Count; i++)
        {
            inDoubt[i].IsNaturalSizeInDoubt = false;
            host.Guard(inDoubt[i], static item => ((Element)item).CheckNaturalSize());
        }

        inDoubt.Clear();
        for (int i = 0; i < waiting.Count && i < MostPasses; i++)
        {
            var element = waiting[i];
            element.IsLayoutWaiting = false;
            if (element.ActiveInScene)
            {
                host.Guard(element, static item => item.Host!.Screen.Layouts.Rebuild((Element)item));
            }
        }

        foreach (var element in waiting)
        {
            element.IsLayoutWaiting = false;
        }

        waiting.Clear();
    }

    /// <summary>Widths, then heights, and once more if a width changed after its use.</summary>
    public void Rebuild(Element top)
    {
        var (before, wasAgain, wasPutting, wasAxis) = (current, again, IsPutting, axis);
        (current, again, IsPutting) = (top, false, false);
        try
        {
            Pass(top);
            if (again)
            {
                Pass(top);
            }
        }
        finally
        {
            (current, again, IsPutting, axis) = (before, wasAgain, wasPutting, wasAxis);
        }
    }

    private void Pass(Element top)
    {
        for (axis = 0; axis < 2; axis++)
        {
            Measure(top, axis);
            if (!top.IsPlaced && top.Fit is ContentFit { Active: true } fit)
            {
                IsPutting = true;
                fit.Apply(axis);
                IsPutting = false;
            }

            Place(top, axis);
        }
    }

    private static void Measure(Element element, int along)
    {
        if (element.Layout is not { Works: true } layout)
        {
            return;
        }

        foreach (var item in layout.Gather())
        {
            Measure(item, along);
        }

        layout.CallMeasure(along);
    }

    private static void Place(Element element, int along)
    {
        if (element.Layout is not { Works: true } layout)
        {
            return;
        }

        layout.CallPlace(along);
        foreach (var item in layout.Gathered)
        {
            Place(item, along);
        }
    }

    /// <summary>Where a change below may be felt: up to the nearest parent whose size does not depend on it.</summary>
    private static Element TopOf(Element element)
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
