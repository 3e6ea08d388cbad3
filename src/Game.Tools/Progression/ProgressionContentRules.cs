using Game.Core;
using Game.Extras;
using Game.Offers;
using Game.Progression;

namespace Game.Tools;

internal sealed class ProgressionContentRules : IContentRules
{
    public IEnumerable<string> Check() =>
    [
        .. Report("cards", CardRules(CardConfig.Current)),
        .. Report("talents", TalentRules(TalentSystemConfig.Current)),
        .. Report("missions", MissionRules(MissionContainer.Current.Missions)),
        .. Report("abilities", AbilityRules(AbilitySystemConfig.Current)),
        .. Report("rank", [(RankConfig.Current.GetRequiredXpToLevelUp(1) > 0, "XpIncreasePerLevelConfig must ask for XP")]),
    ];

    private static IEnumerable<string> Report(string table, IEnumerable<(bool Holds, string Problem)> rules) =>
        rules.Where(static rule => !rule.Holds).Select(rule => $"tables/progression/{table}.json: {rule.Problem}");

    private static (bool, string) UniqueKeys(IEnumerable<SerializableGuid> keys) =>
        (keys.Append(SerializableGuid.Empty).CountBy(static key => key).All(static pair => pair.Value == 1), "a Key is missing or used twice");

    private static IEnumerable<(bool, string)> CardRules(CardConfig config) =>
    [
        UniqueKeys(config.CardDatas.Select(static card => card.CardKey)),
        (config.CanDraw(0), "CardDatas needs a card of every rarity that can be drawn from the start"),
        (config.CardCountsToLevelUp is { Count: > 0 } counts && counts.Min() > 0, "CardCountsToLevelUp needs positive counts"),
        (config.CardDatas.TrueForAll(static card => card.Sprites.Count > 0), "every card needs a picture in Sprites"),
        .. config.CardDatas.Select(card => (
            card.Values.Count == config.RarityAttributes.Find(attributes => attributes.Rarity == card.Rarity)?.MaxLevel,
            $"card '{card.CardName}': Values must end at the MaxLevel of its rarity")),
    ];

    private static IEnumerable<(bool, string)> TalentRules(TalentSystemConfig config) =>
    [
        UniqueKeys(config.GetAllTalentConfigs().Select(static talent => talent.Key)),
        (config.TimeAmountPerSpeedUpTicket > 0, "TimeAmountPerSpeedUpTicket must be positive"),
        .. config.SkipTicketProductIds.Append(config.SecondResearchQueueProductId)
            .Select(static id => (PurchaseFlow.GetProduct(id) != null, $"product '{id}' is not in the catalogue")),
        .. config.TalentChunkConfigs.Select(static (chunk, index) => (
            chunk.Talents.Count > 0 && chunk.SortTalentConfigByGroups().Sum(static row => row.Count) == chunk.Talents.Count,
            $"chunk {index + 1}: its Talents don't fit the rows of the tree")),
        .. config.GetAllTalentConfigs().Select(talent => (
            talent is { MaxLevel: > 0, TalentUnlockPrerequisites.Count: <= 2 } &&
            talent.TalentUnlockPrerequisites.TrueForAll(required => config.GetTalentConfig(required.TalentKey)?.MaxLevel >= required.TalentLevel),
            $"talent {config.GetTalentChunkIndex(talent.Key)}: needs LevelConfigs and at most two reachable TalentUnlockPrerequisites")),
    ];

    private static IEnumerable<(bool, string)> MissionRules(List<Mission> missions) =>
    [
        UniqueKeys(missions.Select(static mission => mission.Key)),
        .. missions.Select(static mission => (mission.Target > 0, $"mission '{mission.Id}': Target must be positive")),
        .. missions.OfType<UnlockAbilityMission>().Select(static mission => (
            AbilitySystemConfig.Current.AbilityConfigs.Exists(ability => ability.Key == mission.AbilityKey), $"mission '{mission.Id}': AbilityKey is unknown")),
    ];

    private static IEnumerable<(bool, string)> AbilityRules(AbilitySystemConfig config) =>
    [
        UniqueKeys(config.AbilityConfigs.Select(static ability => ability.Key)),
        .. config.AbilityConfigs.Select(static ability => (ability.Missions.Count == ability.MissionIds.Count, $"ability '{ability.Name}': MissionIds names an unknown mission")),
        .. config.AbilityConfigs.Select(static ability => (
            LevelRows.CoverAllLevels(ability.IncreaseByLevelData), $"ability '{ability.Name}': IncreaseByLevelData must cover all levels")),
    ];
}
