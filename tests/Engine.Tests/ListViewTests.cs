/*
 * Runs a list of 1000 cells of two alternating heights in a view 1000 units high, and checks which
 * cells are shown, where they are and how often they are made or filled. The CellAt callback
 * counts each fill, and a creation when the cell still has its initial index of -1. Tests read the
 * active cells back through Shown and Top, which measures from the bottom of the view.
 */
namespace Engine.Tests;

public sealed class ListViewTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());
    private readonly Template<Cell> _template = new(() => new Cell());
    private readonly ListView _list;
    private int _created, _filled;

    public ListViewTests()
    {
        _list = Scenes.Add(new Canvas()).Add(new ListView
        {
            Size = new(600, 1000),
            Spacing = 10,
            Padding = 20,
            Count = () => 1000,
            SizeOf = index => index % 2 == 0 ? 90 : 190,
            CellAt = (view, index) =>
            {
                _filled++;
                var cell = view.Cell(_template);
                _created += cell.Index < 0 ? 1 : 0;
                cell.Index = index;
                return cell;
            },
        });
        _list.Reload();
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ScrollingRecyclesTheVisibleCells()
    {
        Assert.Equal("0 1 2 3 4 5 6", Shown());
        Assert.Equal(1000 - 20, Top(0));
        // The content is about 150,000 units high, so each of the 200 moves scrolls by about 745,
        // less than a view, and passes through the whole list.
        for (int i = 0; i <= 200; i++)
        {
            _list.ScrollPosition = new(0, 1 - i / 200f);
            _host.Step();
        }

        Assert.Equal("993 994 995 996 997 998 999", Shown());
        // Seven cells fill the view; two more are allowed as a margin while cells are exchanged.
        Assert.InRange(_created, 7, 9);
        Assert.Equal(20 + 190, Top(999));
    }

    [Fact]
    public void JumpsToACellAndKeepsCellsInPlaceOnRefresh()
    {
        _list.JumpTo(500, viewOffset: 0.5f, cellOffset: 0.5f);
        // The middle of the cell lies on the middle of the view, so its top is half its height of
        // 90 above 500.
        Assert.Equal(500 + 45, Top(500));
        _list.JumpTo(100, seconds: 0.5f);
        _host.Run(0.6f);
        Assert.Equal(1000, Top(100), 0.1f);

        var cells = _list.Content.Children.Where(cell => cell.Active).ToArray();
        (string before, int filledBefore) = (Shown(), _filled);
        _list.Refresh();
        Assert.Equal(before, Shown());
        Assert.Equal(cells, _list.Content.Children.Where(cell => cell.Active));
        // A refresh fills each visible cell once and must keep the same instances in the same
        // order.
        Assert.Equal(cells.Length, _filled - filledBefore);

        _list.Count = () => 2;
        _list.Reload(1);
        Assert.Equal("0 1", Shown());
        Assert.Equal(1000 - 20, Top(0)); // content that fits stays at the top
    }

    private string Shown() => string.Join(" ", Cells().Select(cell => cell.Index).Order());

    private float Top(int index) => Cells().Single(cell => cell.Index == index).GetCorner(1).Y - _list.GetCorner(0).Y;

    /// <summary>
    /// Inactive cells are left out, as they would still carry the index they last showed.
    /// </summary>
    private IEnumerable<Cell> Cells() => _list.Content.Children.OfType<Cell>().Where(cell => cell.Active);

    private sealed class Cell : Element
    {
        public int Index = -1;
    }
}
