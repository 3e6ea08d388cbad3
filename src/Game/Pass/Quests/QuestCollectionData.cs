/*
 * Holds the quest records that QuestManager fills, and finds them again by GUID.
 */
using Game.Core;

namespace Game.Pass;

/// <summary>The player's quests.</summary>
public sealed class QuestCollectionData
{
    public List<QuestData> QuestDatas = [];

    /// <summary>
    /// Sets just the key and info; QuestManager fills in the other fields.
    /// </summary>
    public QuestData AddQuestData(QuestInfo questInfo)
    {
        var quest = new QuestData { GUID = SerializableGuid.NewGuid(), QuestInfo = questInfo };
        QuestDatas.Add(quest);
        return quest;
    }

    /// <summary>
    /// An unknown key is ignored.
    /// </summary>
    public void RemoveQuest(SerializableGuid key)
    {
        int index = QuestDatas.FindIndex(quest => quest.GUID == key);
        if (index >= 0)
        {
            QuestDatas.RemoveAt(index);
        }
    }

    public void Clear() => QuestDatas.Clear();
}
