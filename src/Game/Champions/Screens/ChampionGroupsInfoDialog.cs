using Engine;
using Game.Data;
using Game.Ui;
using static Game.Champions.Screens.ChampionShortcuts;

namespace Game.Champions.Screens;

/// <summary>The groups in the lineup and all bonus tiers, with the reached one highlighted.</summary>
public sealed class ChampionGroupsInfoDialog : DialogBase
{
    private const float BodyWidth = 820, TiersTop = 210, TierPitch = 192;

    private readonly List<Kit.Icon> _lineup = [];
    private readonly List<(Kit.Panel Row, int ActiveCount)> _tiers = [];

    public ChampionGroupsInfoDialog()
        : base("GROUP BONUS", UIColor.Purple, 900, TiersTop + 164 + Config.StatsToActivateByChampionGroup.Count * TierPitch)
    {
        int slots = Config.MaximumActiveChampionCount;
        for (int i = 0; i < slots; i++)
        {
            _lineup.Add(Window.Body.Add(new Kit.Icon("group_none", 170).CenterAt(BodyWidth / 2 + (i - (slots - 1) / 2f) * 230, 106)));
        }

        foreach (var (index, tier) in Config.StatsToActivateByChampionGroup.Index())
        {
            var row = Window.Body.Add(new Kit.Panel("row").At(0, TiersTop + index * TierPitch, BodyWidth, 180));
            row.Add(new Kit.Icon("group_none", 124).CenterAt(90, 86)).SetSprite(tier.Icon);
            row.Add(new Kit.Paragraph(tier.HeaderText, 44) { Align = Anchor.Left }.At(176, 18, 620, 56));
            row.Add(new Kit.Paragraph(tier.DescriptionText, 32) { Align = Anchor.Left }.At(176, 74, 620, 84));
            _tiers.Add((row, tier.ActiveCount));
        }
    }

    public override void Init()
    {
        base.Init();
        var active = Save.GetActiveChampions();
        foreach (var (index, icon) in _lineup.Index())
        {
            var group = Config.TryGetChampion(active.ElementAtOrDefault(index).Type, out var champion) ? champion.ChampionGroup : ChampionGroup.None;
            if (Config.TryGetChampionGroupProperties(group, out var properties))
            {
                icon.Sprite = properties.Sprite;
            }
        }

        foreach (var (row, count) in _tiers)
        {
            bool isReached = count == Save.GetMaximumActiveGroupCount();
            row.Alpha = isReached ? 1 : 0.6f;
            row.Sprite = Assets.Get<Sprite>(isReached ? "row_gold" : "row");
        }
    }
}
