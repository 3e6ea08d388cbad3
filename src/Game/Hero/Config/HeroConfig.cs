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

public sealed class HeroConfig
{
    /// <summary>Only the first entry is used.</summary>
    public List<HeroData> HeroDatas = [];
    public Dictionary<HeroItemSlotType, string> SlotNames = [];
    public float HeroScale = 1.2f;

    /// <summary>Added to the formation's radius while the hero runs with the crowd.</summary>
    public float HeroCrowdSpacingOffset = 1;

    /// <summary>The warrior level of the current era whose damage is used as the base damage.</summary>
    public int WarriorLevelToGetExtraDamageFromActiveEra = 1;

    /// <summary>The levelled item in the tutorial's chest.</summary>
    public HeroItem FirstItemToUnlock = null!;

    public HeroData GetHero() => HeroDatas[0];

    public string GetSlotName(HeroItemSlotType slotType) => SlotNames.GetValueOrDefault(slotType, "Inventory");
}
