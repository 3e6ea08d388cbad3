using Game.Core;
using Game.Data;

namespace Game.Progression;

/// <summary>Save section: the player's cards, in the order they were first drawn.</summary>
public sealed class CardSavedList : SaveableData
{
    /// <summary>Total cards drawn; also the index of the next rarity roll.</summary>
    public int PurchasedCardCount;
    public List<CardSavedData> CardSavedDatas = [];

    /// <summary>Legacy list from before version 1.0.</summary>
    public List<CardSavedData>? OldCardSavedDatas;

    public override string DataKey => "CardSaveData";
}

public sealed class CardSavedData
{
    public SerializableGuid CardKey;
    public int Level = 1;

    /// <summary>Duplicates that no upgrade has used yet.</summary>
    public int CollectedCount;
    public bool IsNewUnlock;

    public static CardSavedData CreateNewCardSavedData(SerializableGuid key) => new() { CardKey = key, IsNewUnlock = true };
}
