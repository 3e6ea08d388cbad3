/*
 * Subclasses supply the blocks, and Init lays them out from top to bottom with a running offset y.
 * All rows are destroyed and rebuilt on each Init, so the text reflects the blocks at that moment.
 * The final y sets both the scroll height and the window's body height.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Screens;

/// <summary>A dialog of titled blocks of stat lines, which scroll if they don't fit.</summary>
public abstract class StatsOverviewDialog : DialogBase
{
    private const float Width = 880, HeaderHeight = 72, LineHeight = 62, Gap = 14, MaxListHeight = 1200;

    private readonly ScrollView _scrollView = new ScrollView { Content = { Fitter = null } }.Inset(0, 20, 0, 0);
    private readonly List<Element> _rows = [];
    private readonly string _emptyText;

    /// <param name="emptyText">Shown while there are no lines at all.</param>
    protected StatsOverviewDialog(string title, string emptyText)
        : base(title, UIColor.Blue, 960, 1200)
    {
        _emptyText = emptyText;
        Window.Body.Add(_scrollView);
    }

    public override void Init()
    {
        base.Init();
        _rows.ForEach(static row => row.Destroy());
        _rows.Clear();
        float y = 0;
        foreach (var (title, lines) in GetBlocks().Where(static block => block.Lines.Count > 0))
        {
            _rows.Add(new Kit.SectionHeader(title).At(0, y, Width, HeaderHeight));
            y += HeaderHeight + Gap;
            // Starts 10 above the first line and ends 8 below the last. It is added before the
            // lines so that they are drawn over it.
            _rows.Add(new Kit.Panel("inset_dark").At(0, y - Gap + 4, Width, lines.Count * LineHeight + Gap + 4));
            _rows.AddRange(lines.Select((line, index) => new Kit.Text(line, 40) { Align = Anchor.Left }.At(30, y + index * LineHeight, Width - 60, LineHeight)));
            // A first block of three lines starts them at 86 and leaves y at 86 + 186 + 28 = 300.
            y += lines.Count * LineHeight + 2 * Gap;
        }

        if (_rows.Count == 0)
        {
            _rows.Add(new Kit.Paragraph(_emptyText, 44).At(0, 40, Width, 160));
        }

        _rows.ForEach(row => _scrollView.Content.Add(row));
        _scrollView.Content.Size = _scrollView.Content.Size with { Y = y };
        // The lower limit of 240 leaves room for the empty text, which ends at 200 while y is
        // still 0.
        Window.BodyHeight = 20 + Math.Clamp(y, 240, MaxListHeight);
        _scrollView.FocusOnTop();
    }

    /// <summary>A block without lines is left out.</summary>
    protected abstract IEnumerable<(string Title, List<string> Lines)> GetBlocks();
}
