using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;

namespace Game.Hero;

/// <summary>A chest with one piece of equipment, paid for with a key or with diamonds.</summary>
[Table]
public sealed class ChestData
{
    public SerializableGuid ChestKey;
    public string Name = "";

    /// <summary>Names the icon and, with "_base" and "_lid", the models of the opening.</summary>
    public string Asset = "";
    public RaritySet RaritySet = null!;

    public KeyType RelatedKeyType;
    public float PriceInDiamond;

    public static ChestData Common => Tables.Get<ChestData>("hero/chests/common");

    public static ChestData Rare => Tables.Get<ChestData>("hero/chests/rare");

    public CurrencyType KeyCurrency => RelatedKeyType == KeyType.Rare ? CurrencyType.RareKey : CurrencyType.CommonKey;
}
