using Game.Core;
using Game.Player;
using Game.Ui;

namespace Game.Pets.Screens;

public sealed class PetEquippedEffectsLabel() : PetEffectsLabel("Equipped Pet Effect", "Effects that are only active when pet is equipped.")
{
    private readonly List<StatView> _rows = [];

    public void Show(List<StatModification> stats, bool isAnimated)
    {
        while (_rows.Count < stats.Count)
        {
            _rows.Add(Add(new StatView()));
        }

        float share = (Size.X + 10) / Math.Max(1, stats.Count);
        foreach (var (index, row) in _rows.Index())
        {
            row.At(index * share, HeadingHeight, share - 10, 88).Active = index < stats.Count;
            if (row.Active && isAnimated)
            {
                row.ChangeValue(stats[index].Value);
            }
            else if (row.Active)
            {
                row.Setup(stats[index].StatType, valueTextDelegate: static (_, text, _, value) => text.Text = BalanceFormatter.FormatBonus(value), isShortenedPostfix: stats.Count > 1);
                row.NameLabel.Inset(104, 0, stats.Count > 1 ? 150 : 220, 6);
                row.Init(stats[index].Value);
            }
        }
    }
}
