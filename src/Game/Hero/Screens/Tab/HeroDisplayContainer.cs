using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>The hero between his six equipment slots, with a line of stats below.</summary>
public sealed class HeroDisplayContainer : Element
{
    private const float StatsHeight = 108, SlotPitch = 204, SlotX = 426, StageWidth = 660, StageHeight = 660;
    private const int SlotsPerSide = 3;

    public HeroDisplayContainer(BaseHeroTabController controller)
    {
        var area = Add(new Element().Inset(0, 0, 0, StatsHeight));
        area.Add(new Element { Anchor = Anchor.Fill, ClipsChildren = true, Children = [new Kit.Rays(900, 0.2f), new Kit.Glow(640, 0.35f)] });
        area.Add(new Kit.Stage(new HeroModelToRawTextureRenderer(StageWidth / StageHeight), StageWidth, StageHeight));
        foreach (var (index, slotType) in HeroViews.SlotTypes.Index())
        {
            var position = new Vector2(index < SlotsPerSide ? -SlotX : SlotX, (1 - index % SlotsPerSide) * SlotPitch);
            ItemSlots[slotType] = area.Add(new ItemSlotView(controller, slotType) { Position = position });
        }
    }

    public Dictionary<HeroItemSlotType, ItemSlotView> ItemSlots { get; } = [];

    public T AddStatsLine<T>(T line)
        where T : Element
    {
        (line.Anchor, line.Size) = (Anchor.Bottom, new(1032, StatsHeight));
        return Add(line);
    }
}
