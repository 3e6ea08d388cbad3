using Engine;
using Game.App;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Debugging;
using Game.Hero;
using Game.Integration;
using Game.Integration.Screens;
using Game.Levels;
using Game.Offers;
using Game.Offers.Screens;
using Game.Pass;
using Game.Pets;
using Game.Player;
using Game.Tutorials;
using Game.Ui;

namespace Game.Hero;

public enum HeroItemSlotChangeStatus
{
    Equip,
    Unequip,
    LevelUp,
}

public sealed record HeroItemSlotChangeParams(HeroItem Item, int Level, HeroItemSlotChangeStatus Status);

public sealed record HeroItemV2SlotChangeParams(HeroItemV2 Item, RarityQuality RarityQuality, HeroItemSlotChangeStatus Status);
