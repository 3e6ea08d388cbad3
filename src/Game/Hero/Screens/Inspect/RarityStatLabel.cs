/*
 * Shows what an item gains at the one rarity fixed in the constructor. Init can be called again
 * for each inspected pair and decides whether the row is shown and whether it is locked.
 * HeroItemV2InspectDialog reads Active afterwards to lay out the visible rows.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>The bonus that an item gains at one rarity; dimmed and locked below that rarity.</summary>
public sealed class RarityStatLabel : Kit.Panel
{
    private const float LockedAlpha = 0.4f;

    private readonly RarityQuality _quality;
    private readonly Kit.Tag _rarityIcon;
    private readonly Kit.Text _statsText = new Kit.Text(size: 36) { Align = Anchor.Left }.Inset(240, 0, 80, 6);
    private readonly Kit.Icon _lockIcon = new("lock", 54) { Anchor = Anchor.Right, Position = new(-22, 2) };

    public RarityStatLabel(Rarity rarity)
        : base("row_dark")
    {
        _quality = rarity.Quality;
        _rarityIcon = new Kit.Tag(rarity.UiColor, rarity.Name, 28) { Anchor = Anchor.Left.WithCenterPivot(), Position = new(120, 2) };
        Children = [_rarityIcon, _statsText, _lockIcon];
    }

    /// <summary>Hides the label if the item gains nothing at its rarity.</summary>
    public void Init(ItemQualityPair inspected)
    {
        // Null if the item has no entry for this quality.
        var stat = inspected.Item.TryGetStatModification(_quality, out var modification) ? modification.RarityStatModification : null;
        // A null stat fails the pattern too, so it hides the row just as None and Carrot do.
        Active = stat is { StatType: not (StatType.None or StatType.Carrot) };
        if (Active)
        {
            // An inspected quality equal to the row's own already counts as unlocked.
            _lockIcon.Active = inspected.Quality < _quality;
            _rarityIcon.Alpha = _statsText.Alpha = _lockIcon.Active ? LockedAlpha : 1;
            _statsText.Text = StatsDisplayConfig.Current.GetStatText(stat!.StatType, stat.Value, StatDisplayType.TextOnly, useColor: true);
        }
    }
}
