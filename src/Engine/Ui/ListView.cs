using System.Numerics;

namespace Engine;

/// <summary>A long list that keeps only the cells that can be seen. It goes down, or sideways if it only scrolls so.</summary>
public class ListView : ScrollView
{
    private readonly Dictionary<Template, Stack<Element>> idle = [];
    private readonly Dictionary<Element, Stack<Element>> homes = [];
    private float[] starts = [0];
    private Element?[] cells = [];
    private int count, firstShown, endShown;
    private Vector2 shownSize;

    public ListView() => Content.Fit = null;

    public Func<int> Count { get; set; } = static () => 0;

    /// <summary>The height of a cell, or its width in a list that goes sideways.</summary>
    public Func<int, float> SizeOf { get; set; } = static _ => 100;

    /// <summary>Gives a filled cell: take it from <see cref="Cell"/>.</summary>
    public Func<ListView, int, Element> CellAt { get; set; } = static (_, _) => new Element();

    /// <summary>A cell goes out of sight, to be used for another place.</summary>
    public Action<Element>? Recycling { get; set; }

    public Action? Moved { get; set; }

    public float Spacing { get; set; }

    /// <summary>Room before the first cell and after the last.</summary>
    public float Padding { get; set; }

    private int Axis => Horizontal && !Vertical ? 0 : 1;

    private float Total => starts[count];

    /// <summary>How far the list is scrolled from its start.</summary>
    private float Scrolled => MathF.Max(0, Axis == 0 ? ScrollPosition.X * Hidden.X : (1 - ScrollPosition.Y) * Hidden.Y);

    /// <summary>A cell that went out of sight, or a new one.</summary>
    public T Cell<T>(Template<T> template)
        where T : Element
    {
        if (!idle.TryGetValue(template, out var free))
        {
            idle[template] = free = new();
        }

        while (free.TryPop(out var known))
        {
            if (known.IsAlive())
            {
                known.Active = true;
                return (T)known;
            }
        }

        var cell = template.Create(Content);
        homes[cell] = free;
        return cell;
    }

    /// <summary>Ask for everything anew.</summary>
    /// <param name="position">Where to be then: 0 at the start, 1 at the end.</param>
    public void Reload(float position = 0)
    {
        StopMotion();
        RecycleOutside(0, 0);
        MeasureCells();
        Content.Pin = Axis == 0 ? Pin.FillLeft : Pin.FillTop;
        Content.Size = Axis == 0 ? new(Total, 0) : new(0, Total);
        Content.Position = Vector2.Zero;
        ScrollPosition = Axis == 0 ? new(position, 0) : new(0, 1 - position);
        ShowCells();
    }

    /// <summary>Fill the visible cells anew.</summary>
    public void Refresh()
    {
        for (int i = firstShown; i < endShown; i++)
        {
            // Put away and taken out again at once, so that it stays in its place.
            Recycle(i);
            Show(i);
        }
    }

    /// <summary>Bring a cell into view.</summary>
    /// <param name="viewOffset">The place in the view, from 0 at its start to 1 at its end, where it shall be.</param>
    /// <param name="cellOffset">The place in the cell that shall be there.</param>
    public void JumpTo(int index, float viewOffset = 0, float cellOffset = 0, float seconds = 0)
    {
        float hidden = Hidden[Axis];
        if (count == 0 || hidden <= 0)
        {
            return;
        }

        index = Math.Clamp(index, 0, count - 1);
        float to = starts[index] + (LengthOf(index) * cellOffset) - (ActualSize[Axis] * viewOffset);
        float share = Math.Clamp(to / hidden, 0, 1);
        ScrollTo(Axis == 0 ? new(share, 0) : new(0, 1 - share), seconds);
    }

    protected override void OnScrolled()
    {
        ShowCells();
        Moved?.Invoke();
    }

    internal override void Watch()
    {
        if (shownSize != ActualSize)
        {
            ShowCells();
        }
    }

    private void MeasureCells()
    {
        count = Math.Max(0, Count());
        if (cells.Length < count)
        {
            (cells, starts) = (new Element?[count], new float[count + 1]);
        }

        float from = Padding;
        for (int i = 0; i < count; i++)
        {
            starts[i] = from;
            from += SizeOf(i) + Spacing;
        }

        starts[count] = count > 0 ? from - Spacing + Padding : 0;
    }

    private float LengthOf(int index) =>
        starts[index + 1] - starts[index] - (index == count - 1 ? Padding : Spacing);

    private void ShowCells()
    {
        shownSize = ActualSize;
        float from = Scrolled, to = from + shownSize[Axis];
        int first = Math.Max(0, IndexAt(from)), end = first;
        while (end < count && starts[end] < to)
        {
            end++;
        }

        RecycleOutside(first, end);
        (firstShown, endShown) = (first, end);
        for (int i = first; i < end; i++)
        {
            if (cells[i] == null)
            {
                Show(i);
            }
        }
    }

    private int IndexAt(float place)
    {
        int found = Array.BinarySearch(starts, 0, count, place);
        return found >= 0 ? found : ~found - 1;
    }

    private void RecycleOutside(int first, int end)
    {
        for (int i = firstShown; i < endShown; i++)
        {
            if (i < first || i >= end)
            {
                Recycle(i);
            }
        }

        if (first == end)
        {
            firstShown = endShown = 0;
        }
    }

    private void Recycle(int index)
    {
        if (cells[index] is not { } cell)
        {
            return;
        }

        cells[index] = null;
        if (!cell.IsAlive())
        {
            homes.Remove(cell);
            return;
        }

        Recycling?.Invoke(cell);
        if (homes.TryGetValue(cell, out var home))
        {
            cell.Active = false;
            home.Push(cell);
        }
        else
        {
            cell.Destroy();
        }
    }

    /// <summary>A cell without a width of its own gets the list's, and the other way round in one that goes sideways.</summary>
    private void Show(int index)
    {
        var cell = CellAt(this, index);
        cells[index] = cell;
        if (cell.Parent != Content)
        {
            cell.SetParent(Content, keepWorldPlace: false);
        }

        int other = 1 - Axis;
        cell.PutAlong(Axis, starts[index], LengthOf(index));
        var (low, high) = (cell.AnchorMin, cell.AnchorMax);
        bool fills = cell.Size[other] <= 0;
        (low[other], high[other]) = fills ? (0, 1) : (0.5f, 0.5f);
        (cell.AnchorMin, cell.AnchorMax) = (low, high);
    }
}
