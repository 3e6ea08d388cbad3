using System.Numerics;

namespace Engine;

/// <summary>Finds the elements at a point of the screen. The canvases are in drawing order.</summary>
internal sealed class HitTester(List<Canvas> canvases)
{
    /// <summary>The topmost element that blocks a touch at a canvas point.</summary>
    public Element? Find(Vector2 point)
    {
        for (int i = canvases.Count - 1; i >= 0; i--)
        {
            if (Find(canvases[i], point, isClipped: false) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    public Button? FindButton(Vector2 point)
    {
        var ancestor = Find(point);
        while (ancestor is not (null or Button))
        {
            ancestor = ancestor.Parent as Element;
        }

        return ancestor as Button;
    }

    /// <summary>The element itself or its nearest parent that a press selects.</summary>
    public static Element? FindSelectable(Element? element)
    {
        while (element is { IsSelectable: false })
        {
            element = element.Parent as Element;
        }

        return element;
    }

    /// <summary>Appends every shown element that reacts to a press, covered or not, in drawing order.</summary>
    public void FindControls(List<Element> results)
    {
        canvases.ForEach(Collect);

        void Collect(Element element)
        {
            if (!element.ActiveInScene || !element.Visible || element.HitTest == HitTestMode.None)
            {
                return;
            }

            if (element is Button || element.HandlesPress || element.IsSelectable)
            {
                results.Add(element);
            }

            for (int i = 0; i < element.Children.Count; i++)
            {
                if (element.Children[i] is Element child and not Canvas)
                {
                    Collect(child);
                }
            }
        }
    }

    private static Element? Find(Element element, Vector2 point, bool isClipped)
    {
        if (!element.ActiveInScene || !element.Visible || element.HitTest == HitTestMode.None)
        {
            return null;
        }

        isClipped &= !element.IgnoresClip;
        bool areChildrenClipped = isClipped || (element.ClipsChildren && !element.Contains(point));
        for (int i = element.Children.Count - 1; i >= 0; i--)
        {
            if (element.Children[i] is Element child && Find(child, point, areChildrenClipped) is { } found)
            {
                return found;
            }
        }

        return !isClipped && element.HitTest == HitTestMode.Block && element.Contains(point) ? element : null;
    }
}
