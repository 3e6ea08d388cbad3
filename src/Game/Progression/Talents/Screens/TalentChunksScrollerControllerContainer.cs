/*
 * Shows the chunks of talents in a recycling list, with connecting lines behind them and two
 * buttons that scroll to the ends. The list creates chunk views through CreateChunkView, which
 * also records them so that they can be searched and refreshed later. Lines are built once for the
 * whole tree in the constructor, from the same Arrange positions as the tiles. They get their
 * colours from RefreshChunkViews.
 */
using System.Numerics;
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>The scrolling talent tree, with buttons that jump to its ends.</summary>
public sealed class TalentChunksScrollerControllerContainer : Element
{
    private const float Margin = 16, SnapSeconds = 0.35f;

    private readonly List<TalentChunkView> _chunkViews = [];
    private readonly List<TalentLine> _lines = [];
    private readonly Button _snapToTopButton, _snapToBottomButton;

    public TalentChunksScrollerControllerContainer()
    {
        // The factory is a method of this class so that each view the list creates also lands in
        // _chunkViews.
        var template = new Template<TalentChunkView>(CreateChunkView);
        Add(Scroller = new ListView
        {
            Anchor = Anchor.Fill,
            Padding = Margin,
            Count = static () => Chunks.Count,
            SizeOf = static _ => TalentChunkView.Height,
            CellAt = (list, index) => list.Cell(template).Init(Chunks[index]),
            Moved = UpdateSnapButtons,
        });
        _snapToTopButton = AddSnapButton(Anchor.TopRight, -66, 1);
        // Scroll position 0 is the bottom. It also turns the "up" icon by 180 * (1 - 0) = 180
        // degrees, so it points down.
        _snapToBottomButton = AddSnapButton(Anchor.BottomRight, 76, 0);
        // Needs Scroller, because the lines are added to its content.
        BuildLines();
    }

    public ListView Scroller { get; }

    private static List<TalentChunkConfig> Chunks => TalentSystemConfig.Current.TalentChunkConfigs;

    /// <summary>Null unless the talent's chunk is on screen.</summary>
    public TalentView? GetTalentView(Talent talent) =>
        _chunkViews.Where(static chunk => chunk.Active).SelectMany(static chunk => chunk.TalentViews).FirstOrDefault(view => view.Talent == talent);

    public TalentView? GetFirstTalentView() => GetTalentView(TalentManager.Instance.GetTalent(Chunks[0].Talents[0].Key)!);

    public void FocusOn(Talent talent)
    {
        // The list scrolls by chunk, so this brings the talent's chunk into view, not the talent's
        // own row.
        Scroller.JumpTo(Chunks.FindIndex(chunk => chunk.Talents.Contains(talent.Config)), 0.5f, 0.5f);
        UpdateSnapButtons();
    }

    public void OnTabFocused()
    {
        Scroller.Reload();
        if (TalentManager.Instance.GetLastResearchableTalent() is { } talent)
        {
            FocusOn(talent);
        }
    }

    public void RefreshChunkViews()
    {
        // Includes views that are hidden at the moment; their tiles are simply filled again with
        // the talent they last showed.
        _chunkViews.ForEach(static chunk => chunk.RefreshView());
        _lines.ForEach(static line => line.UpdateView());
    }

    private TalentChunkView CreateChunkView()
    {
        _chunkViews.Add(new TalentChunkView());
        return _chunkViews[^1];
    }

    /// <summary>The lines lie in one layer behind the cells, because they also connect one chunk to the next.</summary>
    private void BuildLines()
    {
        // An element of zero size at the top centre makes line positions count from there, as
        // Arrange does. Without hit testing the layer can't take taps meant for the tiles.
        var layer = Scroller.Content.Add(new Element { Anchor = Anchor.Top, Size = Vector2.Zero, HitTest = HitTestMode.None });
        var places = Chunks.SelectMany((chunk, index) => TalentChunkView.Arrange(chunk)
            .Select(place => (place.Talent, Position: place.Position - new Vector2(0, Margin + index * TalentChunkView.Height)))).ToList();
        // Positions now count from the top of the whole list: the chunk with index 2 is shifted
        // down by the margin plus two chunk heights. Comparing every pair of places also finds
        // requirements that cross chunks.
        foreach (var from in places)
        {
            foreach (var to in places.Where(place => place.Talent.Config.Requires(from.Talent.Config)))
            {
                _lines.Add(layer.Add(new TalentLine(from.Talent, from.Position, to.Position)));
            }
        }
    }

    /// <param name="scrollPosition">1 is the top.</param>
    private Button AddSnapButton(Anchor corner, float y, float scrollPosition) => Add(new Kit.Button(UIColor.Blue)
    {
        Anchor = corner.WithCenterPivot(),
        Position = new(-72, y),
        Size = new(92),
        OnClick = () => Scroller.ScrollTo(new(0, scrollPosition), SnapSeconds),
        Children = { new Kit.Icon("up", 56) { Position = new(0, 4), LocalAngles = new(0, 0, 180 * (1 - scrollPosition)) } },
    });

    private void UpdateSnapButtons()
    {
        // The small tolerance hides a button when the list has practically reached that end, since
        // the position may not be exactly 1 or 0.
        _snapToTopButton.Active = Scroller.ScrollPosition.Y < 0.99f;
        _snapToBottomButton.Active = Scroller.ScrollPosition.Y > 0.01f;
    }
}
