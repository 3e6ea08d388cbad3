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

/// <summary>A chest with one piece of equipment, paid for with a key or with diamonds.</summary>
[Table]
public sealed class ChestData
{
    public SerializableGuid ChestKey;
    public string Name = "";
    public RaritySet RaritySet = null!;
    public KeyType RelatedKeyType;
    public float PriceInDiamond;

    public static ChestData Common => Tables.Get<ChestData>("hero/chests/common");

    public static ChestData Rare => Tables.Get<ChestData>("hero/chests/rare");

    public CurrencyType KeyCurrency => RelatedKeyType == KeyType.Rare ? CurrencyType.RareKey : CurrencyType.CommonKey;
}
