/*
 * Stacks the backdrop, the rendered hero, the sparks and the slots in an area that stops short of
 * the bottom, where AddStatsLine puts its element. The slots are published by type in ItemSlots,
 * so a controller can refresh them without knowing the layout.
 */
using System.Numerics;
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>The hero between his six equipment slots, with a line of stats below.</summary>
public sealed class HeroDisplayContainer : Element
{
    private const float StatsHeight = 108, SlotPitch = 204, SlotX = 426, StageWidth = 660, StageHeight = 660;

    /// <summary>Row by row, left before right.</summary>
    private static readonly HeroItemSlotType[] _slotOrder =
        [HeroItemSlotType.Weapon, HeroItemSlotType.Helmet, HeroItemSlotType.Necklace, HeroItemSlotType.Armor, HeroItemSlotType.Ring, HeroItemSlotType.Boot];

    /// <summary>
    /// Takes width over height, so the render keeps the stage's proportions if either constant
    /// changes.
    /// </summary>
    private readonly HeroModelToRawTextureRenderer _renderer = new(StageWidth / StageHeight);
    private readonly SparkBurst _sparks = new();

    public HeroDisplayContainer(BaseHeroTabController controller)
    {
        var area = Add(new Element().Inset(0, 0, 0, StatsHeight));
        area.Add(new Element { Anchor = Anchor.Fill, ClipsChildren = true, Children = [new Kit.Rays(900, 0.2f), new Kit.Glow(640, 0.35f)] });
        area.Add(new Kit.Stage(_renderer, StageWidth, StageHeight) { DesignHeight = StageHeight });
        area.Add(_sparks);
        foreach (var (index, slotType) in _slotOrder.Index())
        {
            // Even indices go left and odd ones right, and integer division gives the row. Index 3
            // (Armor) lands at (426, 0) and index 4 (Ring) at (-426, -204).
            var position = new Vector2(index % 2 == 0 ? -SlotX : SlotX, (1 - index / 2) * SlotPitch);
            ItemSlots[slotType] = area.Add(new ItemSlotView(controller, slotType) { Position = position });
        }
    }

    public Dictionary<HeroItemSlotType, ItemSlotView> ItemSlots { get; } = [];

    /// <summary>The hero's answer to a new piece of gear.</summary>
    public void Celebrate(Rarity rarity)
    {
        _renderer.Cheer();
        _sparks.Emit(16, 380, rarity.Color);
        HeroSounds.Play(HeroSounds.Equip);
    }

    /// <summary>
    /// Overwrites the line's anchor and size, and returns it in its own type so that the caller can
    /// create and keep it in one expression.
    /// </summary>
    public T AddStatsLine<T>(T line)
        where T : Element
    {
        line.Anchor = Anchor.Bottom;
        line.Size = new(1032, StatsHeight);
        return Add(line);
    }
}
