/*
 * Lays the stats that a pet gives while equipped side by side under the heading, and reuses its
 * views from one Show to the next.
 */
using Game.Core;
using Game.Data;
using Game.Screens;
using Game.Ui;

namespace Game.Pets.Screens;

public sealed class PetEquippedEffectsLabel() : PetEffectsLabel("Equipped Pet Effect", "Effects that are only active when pet is equipped.")
{
    private readonly List<StatView> _rows = [];

    public void Show(List<StatModification> stats, bool isAnimated)
    {
        // At a width of 860 two stats get a share of 435: each row is 425 wide, and the last ends
        // at the edge. Max keeps an empty list from dividing by zero.
        float share = (Size.X + 10) / Math.Max(1, stats.Count);
        _rows.ShowItems(stats.Count, _ => Add(new StatView()), (row, index) =>
        {
            row.At(index * share, HeadingHeight, share - 10, 88);
            if (!isAnimated)
            {
                row.Setup(stats[index].StatType, valueTextDelegate: static (_, text, _, value) => text.Text = BalanceFormatter.FormatBonus(value),
                    isShortenedPostfix: stats.Count > 1);
                row.NameLabel.Inset(104, 0, stats.Count > 1 ? 150 : 220, 6);
            }

            row.Show(stats[index].Value, isAnimated);
        });
    }
}
