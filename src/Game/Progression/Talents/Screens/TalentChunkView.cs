/*
 * Lays out the talents of one chunk in centred rows and keeps their tiles for reuse. Init can be
 * called again with another chunk when the list recycles the view, while the static Arrange gives
 * the same positions to the code that draws the lines.
 */
using System.Numerics;
using Engine;

namespace Game.Progression.Screens;

/// <summary>One chunk of the tree.</summary>
public sealed class TalentChunkView : Element
{
    public const float Height = RowPitch * TalentChunkConfig.RowCount;

    /// <summary>
    /// Neighbours in a row stand twice ColumnOffset apart: two talents lie at x -260 and 260, three
    /// at -520, 0 and 520. The first row's centre is 0.45 * 256 = 115.2 below the top edge.
    /// </summary>
    private const float RowPitch = 256, ColumnOffset = 260;

    private readonly List<TalentView> _talentViews = [];

    public TalentChunkView() => Size = new(0, Height);

    public IEnumerable<TalentView> TalentViews => _talentViews.Where(static view => view.Active);

    /// <summary>The centre of each talent, measured from the middle of the chunk's top edge.</summary>
    public static IEnumerable<(Talent Talent, Vector2 Position)> Arrange(TalentChunkConfig chunk) =>
        chunk.SortTalentConfigByGroups().SelectMany((row, rowIndex) => row.Select((config, column) =>
            (TalentManager.Instance.GetTalent(config.Key)!, new Vector2((2 * column + 1 - row.Count) * ColumnOffset, -(rowIndex + 0.45f) * RowPitch))));

    public TalentChunkView Init(TalentChunkConfig chunk)
    {
        // Tiles left over from a larger chunk stay in the list but hidden, and TalentViews skips
        // them.
        _talentViews.ForEach(static view => view.Active = false);
        foreach (var (index, (talent, position)) in Arrange(chunk).Index())
        {
            var view = index < _talentViews.Count ? _talentViews[index] : AddView();
            view.Position = position;
            view.Active = true;
            view.Init(talent);
        }

        return this;
    }

    public void RefreshView() => _talentViews.ForEach(static view => view.Init(view.Talent!));

    private TalentView AddView()
    {
        _talentViews.Add(Add(new TalentView(206, isInTree: true) { Anchor = Anchor.Top.WithCenterPivot() }));
        return _talentViews[^1];
    }
}
