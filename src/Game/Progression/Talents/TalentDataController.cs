/*
 * Finds, adds and levels up talent records in the save section it is given. GenerateTalentDatas
 * has to run first, or a new talent has no record to raise.
 */
using Game.Core;

namespace Game.Progression;

/// <summary>Reads and changes the saved talent records.</summary>
public sealed class TalentDataController(TalentSystemPersistentData section)
{
    public void GenerateTalentDatas(List<TalentConfig> configs)
    {
        // The filter runs lazily, so a key configured twice finds the record just added and gets
        // no second one.
        foreach (var config in configs.Where(config => GetTalentData(config.Key) == null))
        {
            section.TalentPersistentDatas.Add(new() { Key = config.Key });
        }
    }

    public TalentPersistentData? GetTalentData(SerializableGuid key) => section.TalentPersistentDatas.Find(data => data.Key == key);

    public void TalentResearchComplete(SerializableGuid key)
    {
        if (GetTalentData(key) is { } data)
        {
            // Not capped here; TalentManager checks the maximum before it calls.
            data.TalentLevel++;
            data.Status = TalentStatus.Active;
        }
        else
        {
            VaskLogger.Log($"Talent data not found for {key.ToHexString()}", LogCategoryType.Talents);
        }
    }
}
