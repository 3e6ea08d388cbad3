using Game.Core;
using Game.Hero;
using Game.Offers;
using Game.Pass;
using Game.Pets;
using Game.Player;
using Game.Progression;

namespace Game.Integration;

/// <summary>Deserializes reward configs by <c>Kind</c>. Only the kinds in use add to the startup time.</summary>
internal sealed class RwAdCommandConverter() : KindConverter<RwAdCommandConfig>(_kinds)
{
    private static readonly Dictionary<string, Type> _kinds = new()
    {
        ["AddDiamond"] = typeof(RwAddDiamondCommandConfig),
        ["AddEnergy"] = typeof(RwAddEnergyCommandConfig),
        ["AddPickaxe"] = typeof(RwAddPickaxeCommandConfig),
        ["AddDrill"] = typeof(RwAddDrillCommandConfig),
        ["AddDynamite"] = typeof(RwAddDynamiteCommandConfig),
        ["AddWarrior"] = typeof(RwAddWarriorCommandConfig),
        ["Blessing"] = typeof(RwBlessingCommandConfig),
        ["CommonChest"] = typeof(RwCommonChestCommandConfig),
        ["MultiplyCurrency"] = typeof(RwMultiplyCurrencyCommandConfig),
        ["PetBuildToken"] = typeof(RwPetBuildTokenCommandConfig),
        ["PetEgg"] = typeof(RwPetEggCommandConfig),
        ["PetFood"] = typeof(RWPetFoodCommandConfig),
        ["PlayBattle"] = typeof(RwPlayBattleCommandConfig),
        ["PlayDungeon"] = typeof(RwPlayDungeonCommandConfig),
        ["TowerTicket"] = typeof(RwTowerTicketCommandConfig),
        ["QuestReroll"] = typeof(RwQuestRerollCommandConfig),
        ["SkipResearchTime"] = typeof(RWSkipResearchTimeCommandConfig),
    };
}
