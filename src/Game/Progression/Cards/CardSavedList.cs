using Game.Core;
using Game.Data;

namespace Game.Progression;

/// <summary>Save section: the player's cards, in the order they were first drawn.</summary>
public sealed class CardSavedList : SaveableData
{
    /// <summary>Total cards drawn; also the index of the next rarity roll.</summary>
    [ValidRange(0, 1_000_000)] public int PurchasedCardCount;
    public List<CardSavedData> CardSavedDatas = [];

    /// <summary>Legacy list from before version 1.0.</summary>
    public List<CardSavedData>? OldCardSavedDatas;

    public static CardSavedList Current => DataManager.Instance.GetSaveableData<CardSavedList>();

    public override string DataKey => "CardSaveData";

    public override void Repair(RepairLog log) => log.RemoveDuplicates(CardSavedDatas, static card => card.CardKey, "cards");

    public override void Migrate(Version pastVersion)
    {
        if (pastVersion < new Version(1, 0))
        {
            VaskLogger.Log("CardSaveData Migration for 1.0 started", LogCategoryType.Cards);
            OldCardSavedDatas = CardSavedDatas;
            CardSavedDatas = [.. CardSavedDatas];
            VaskLogger.Log("CardSaveData Migration for 1.0 completed", LogCategoryType.Cards);
        }
    }
}

public sealed class CardSavedData
{
    public SerializableGuid CardKey;
    [ValidRange(1, 100_000)] public int Level = 1;

    /// <summary>Duplicates that no upgrade has used yet.</summary>
    [ValidRange(0, 100_000)] public int CollectedCount;
    public bool IsNewUnlock;

    public static CardSavedData CreateNewCardSavedData(SerializableGuid key) => new() { CardKey = key, IsNewUnlock = true };
}
