/*
 * Sums the boosts of the owned items from all slots into two blocks of text lines, one from the
 * buffs of equipped items and one from the passive buffs of all.
 */
using Game.Core;
using Game.Screens;
using Game.Ui;

namespace Game.Hero.Screens;

using static Game.Hero.Screens.HeroShortcuts;
/// <summary>The summed boosts of the levelled items: active ones of those worn, passive ones of all that are owned.</summary>
public sealed class HeroItemBoostsInfoDialog() : StatsOverviewDialog("ITEM BOOSTS", "-")
{
    protected override IEnumerable<(string Title, List<string> Lines)> GetBlocks()
    {
        // Copied into a list because both blocks read it.
        List<(HeroItem Item, ItemSavedData Record)> owned = [.. SlotTypes.SelectMany(SavedItems.GetAllDataForSlot)];
        yield return ("HERO BOOSTS", Sum(owned.Where(static data => Items.IsEquipped(data.Item)).SelectMany(static data => data.Item.GetItemBuffs(data.Record.Level))));
        yield return ("CROWD BOOSTS", Sum(owned.SelectMany(static data => data.Item.GetPassiveBuffs(data.Record.Level))));
    }

    /// <summary>
    /// Two buffs of the same kind worth 5 and 7 become one line showing 12; lines are in ordinal
    /// name order.
    /// </summary>
    private static List<string> Sum(IEnumerable<HeroItemBuffData> buffs) =>
    [
        .. buffs.GroupBy(static buff => buff.HeroItemBuff, static buff => buff.Value).OrderBy(static group => group.Key.BuffName, StringComparer.Ordinal)
            .Select(static group => $"· {group.Key.Format(group.Sum()).Color(Kit.Gold)} {group.Key.BuffName}"),
    ];
}
