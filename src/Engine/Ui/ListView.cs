using System.Numerics;

namespace Engine;

/// <summary>A virtualised list: only visible cells exist. It is vertical unless only horizontal scrolling is enabled.</summary>
public class ListView : ScrollView
{
    private readonly Dictionary<Template, Stack<Element>> _freeCells = [];
    private readonly Dictionary<Element, Stack<Element>> _freeListByCell = [];
    private float[] _starts = [0];
    private Element?[] _cells = [];
    private int _count, _firstShown, _endShown;
    private Vector2 _shownSize;

    public ListView() => Content.Fitter = null;

    public Func<int> Count { get; set; } = static () => 0;

    /// <summary>Returns a cell's height, or its width in a horizontal list.</summary>
    public Func<int, float> SizeOf { get; set; } = static _ => 100;

    /// <summary>Returns the populated cell for an index. Get the instance from <see cref="Cell"/>.</summary>
    public Func<ListView, int, Element> CellAt { get; set; } = static (_, _) => new Element();

    public Action? Moved { get; init; }

    public float Spacing { get; set; }

    /// <summary>The space before the first cell and after the last.</summary>
    public float Padding { get; set; }

    private int Axis => Horizontal && !Vertical ? 0 : 1;

    private float TotalLength => _starts[_count];

    /// <summary>The distance scrolled from the start, in canvas units.</summary>
    private float ScrollOffset => MathF.Max(0, Axis == 0 ? ScrollPosition.X * Overflow.X : (1 - ScrollPosition.Y) * Overflow.Y);

    /// <summary>Returns a recycled cell, or creates one.</summary>
    public T Cell<T>(Template<T> template)
        where T : Element
    {
        if (!_freeCells.TryGetValue(template, out var free))
        {
            _freeCells[template] = free = new();
        }

        while (free.TryPop(out var reused))
        {
            if (reused.IsAlive())
            {
                reused.Active = true;
                return (T)reused;
            }
        }

        var cell = template.Create(Content);
        _freeListByCell[cell] = free;
        return cell;
    }

    /// <summary>Queries the count and sizes again and rebuilds the visible cells.</summary>
    /// <param name="position">The scroll position afterwards: 0 is the start, 1 the end.</param>
    public void Reload(float position = 0)
    {
        StopMotion();
        RecycleOutside(0, 0);
        MeasureCells();
        Content.Anchor = Axis == 0 ? Anchor.FillLeft : Anchor.FillTop;
        Content.Size = Axis == 0 ? new(TotalLength, 0) : new(0, TotalLength);
        Content.Position = Vector2.Zero;
        ScrollPosition = Axis == 0 ? new(position, 0) : new(0, 1 - position);
        ShowCells();
    }

    /// <summary>Repopulates the visible cells.</summary>
    public void Refresh()
    {
        for (int i = _firstShown; i < _endShown; i++)
        {
            // The free list is a stack, so the same instance is reused for the same index.
            Recycle(i);
            Show(i);
        }
    }

    /// <summary>Scrolls to a cell.</summary>
    /// <param name="viewOffset">The point in the view to align, from 0 at its start to 1 at its end.</param>
    /// <param name="cellOffset">The point in the cell to align, from 0 to 1.</param>
    public void JumpTo(int index, float viewOffset = 0, float cellOffset = 0, float seconds = 0)
    {
        float overflow = Overflow[Axis];
        if (_count == 0 || overflow <= 0)
        {
            return;
        }

        index = Math.Clamp(index, 0, _count - 1);
        float to = _starts[index] + LengthOf(index) * cellOffset - ActualSize[Axis] * viewOffset;
        float normalized = Math.Clamp(to / overflow, 0, 1);
        ScrollTo(Axis == 0 ? new(normalized, 0) : new(0, 1 - normalized), seconds);
    }

    protected override void OnScrolled()
    {
        ShowCells();
        Moved?.Invoke();
    }

    internal override void OnFrame()
    {
        if (_shownSize != ActualSize)
        {
            ShowCells();
        }
    }

    private void MeasureCells()
    {
        _count = Math.Max(0, Count());
        if (_cells.Length < _count)
        {
            _cells = new Element?[_count];
            _starts = new float[_count + 1];
        }

        float from = Padding;
        for (int i = 0; i < _count; i++)
        {
            _starts[i] = from;
            from += SizeOf(i) + Spacing;
        }

        _starts[_count] = _count > 0 ? from - Spacing + Padding : 0;
    }

    private float LengthOf(int index) =>
        _starts[index + 1] - _starts[index] - (index == _count - 1 ? Padding : Spacing);

    private void ShowCells()
    {
        _shownSize = ActualSize;
        float from = ScrollOffset;
        float to = from + _shownSize[Axis];
        int first = Math.Max(0, IndexAt(from));
        int end = first;
        while (end < _count && _starts[end] < to)
        {
            end++;
        }

        RecycleOutside(first, end);
        _firstShown = first;
        _endShown = end;
        for (int i = first; i < end; i++)
        {
            if (_cells[i] == null)
            {
                Show(i);
            }
        }
    }

    private int IndexAt(float offset)
    {
        int found = Array.BinarySearch(_starts, 0, _count, offset);
        return found >= 0 ? found : ~found - 1;
    }

    private void RecycleOutside(int first, int end)
    {
        for (int i = _firstShown; i < _endShown; i++)
        {
            if (i < first || i >= end)
            {
                Recycle(i);
            }
        }

        if (first == end)
        {
            _firstShown = _endShown = 0;
        }
    }

    private void Recycle(int index)
    {
        if (_cells[index] is not { } cell)
        {
            return;
        }

        _cells[index] = null;
        if (!cell.IsAlive())
        {
            _freeListByCell.Remove(cell);
            return;
        }

        if (_freeListByCell.TryGetValue(cell, out var freeList))
        {
            cell.Active = false;
            freeList.Push(cell);
        }
        else
        {
            cell.Destroy();
        }
    }

    /// <summary>Creates and positions a cell. A cell without a size on the cross axis stretches to fill the list.</summary>
    private void Show(int index)
    {
        var cell = CellAt(this, index);
        _cells[index] = cell;
        if (cell.Parent != Content)
        {
            cell.SetParent(Content, keepWorldTransform: false);
        }

        int crossAxis = 1 - Axis;
        cell.SetLayoutSlot(Axis, _starts[index], LengthOf(index));
        var low = cell.AnchorMin;
        var high = cell.AnchorMax;
        bool fills = cell.Size[crossAxis] <= 0;
        (low[crossAxis], high[crossAxis]) = fills ? (0, 1) : (0.5f, 0.5f);
        cell.AnchorMin = low;
        cell.AnchorMax = high;
    }
}
