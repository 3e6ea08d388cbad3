using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>One chunk of the tree: its talents, each with its name and bonus beside it.</summary>
public sealed class TalentChunkView : Element
{
    public const float Height = RowPitch * TalentChunkConfig.RowCount;

    private const float RowPitch = 256, ColumnOffset = 200, LabelOffset = 212;

    private readonly List<(TalentView View, Kit.Text Name, Kit.Text Bonus)> _nodes = [];

    public TalentChunkView() => Size = new(0, Height);

    public IEnumerable<TalentView> TalentViews => _nodes.Select(static node => node.View).Where(static view => view.Active);

    /// <summary>The centre of each talent, measured from the middle of the chunk's top edge.</summary>
    public static IEnumerable<(Talent Talent, Vector2 Position)> Arrange(TalentChunkConfig chunk) =>
        chunk.SortTalentConfigByGroups().SelectMany((row, rowIndex) => row.Select((config, column) =>
            (TalentManager.Instance.GetTalent(config.Key)!, new Vector2((2 * column + 1 - row.Count) * ColumnOffset, -(rowIndex + 0.45f) * RowPitch))));

    public TalentChunkView Init(TalentChunkConfig chunk)
    {
        _nodes.ForEach(static node => node.View.Active = node.Name.Active = node.Bonus.Active = false);
        foreach (var (index, (talent, position)) in Arrange(chunk).Index())
        {
            var (view, name, bonus) = index < _nodes.Count ? _nodes[index] : AddNode();
            var labelPosition = position + new Vector2(position.X < 0 ? -LabelOffset : LabelOffset, 0);
            view.Position = position;
            name.Position = labelPosition + new Vector2(0, 26);
            bonus.Position = labelPosition - new Vector2(0, 22);
            view.Active = name.Active = bonus.Active = true;
            view.Init(talent);
        }

        RefreshView();
        return this;
    }

    public void RefreshView()
    {
        foreach (var (view, name, bonus) in _nodes)
        {
            var talent = view.Talent!;
            view.Init(talent);

            // A talent that hasn't been researched shows what its first level would give.
            float value = talent.IsActive ? talent.Bonus : talent.NextLevel.EffectValue;
            name.Text = talent.Config.TalentName;
            bonus.Text = BonusText.FormatUpgradeValue(value, talent.Config.StatType);
            name.Color = view.IsOpen ? Color.White : Kit.PaleBlue;
            bonus.Color = talent.IsActive ? Kit.Gold : Kit.PaleBlue;
            name.Alpha = bonus.Alpha = view.IsOpen ? 1 : 0.7f;
        }
    }

    private (TalentView, Kit.Text, Kit.Text) AddNode()
    {
        var anchor = Anchor.Top.WithCenterPivot();
        _nodes.Add((
            Add(new TalentView(180, isInTree: true) { Anchor = anchor }),
            Add(new Kit.Text(size: 34) { Anchor = anchor, Size = new(226, 44) }),
            Add(new Kit.Text(size: 46) { Anchor = anchor, Size = new(226, 56) })));
        return _nodes[^1];
    }
}
