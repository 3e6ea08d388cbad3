/*
 * Gives access to the current item inventory, and creates item records with only the key set,
 * without adding them to that inventory.
 */
using Game.Core;
using Game.Hero;

namespace Game.Extras;

/// <summary>More of the hero's saved items.</summary>
public static class HeroExtras
{
    public static List<ItemSavedData> GetAllItemsSaveData(this HeroItemSaveController _) => HeroesSavedData.Current.ItemInventory;

    extension(HeroItemV2SavedData)
    {
        public static HeroItemV2SavedData CreateDefault(SerializableGuid key) => new() { Key = key };
    }
}
