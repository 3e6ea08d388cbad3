using Game.App;
using Game.Progression;

namespace Game.Tools;

/// <summary>Fills a saved game with cards and talents, for gallery pages and tests.</summary>
public static class ProgressionSaves
{
    public static CardData Card(string name) => CardConfig.Current.CardDatas.Single(card => card.CardName == name);

    public static void Own(this VaskDB save, CardData card, int level = 1, int duplicates = 0) =>
        save.CardData.CardSavedDatas.Add(new() { CardKey = card.CardKey, Level = level, CollectedCount = duplicates });

    /// <param name="levels">The levels of the first talents, in tree order.</param>
    public static void SetTalentLevels(this VaskDB save, params int[] levels) => save.TalentsData.TalentPersistentDatas =
    [
        .. TalentSystemConfig.Current.GetAllTalentConfigs().Zip(levels, static (talent, level) =>
            new TalentPersistentData { Key = talent.Key, TalentLevel = level, Status = level > 0 ? TalentStatus.Active : TalentStatus.Locked }),
    ];
}
