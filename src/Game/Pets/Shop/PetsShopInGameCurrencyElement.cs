/*
 * Describes a bundle of currencies sold for diamonds, with a stock per period.
 */
using Game.Core;
using Game.Data;

namespace Game.Pets;

public sealed class PetsShopInGameCurrencyElement : PetsShopElement
{
    public SerializableGuid Guid;
    public int MaxStockCount = 3;

    /// <summary>In diamonds.</summary>
    public float Price;
    public List<CurrencyModification> CurrencyModifications = [];

    /// <summary>
    /// Purchase counts are saved under this text, so a changed Guid makes the offer count as
    /// unbought.
    /// </summary>
    public override string ID => Guid.ToHexString();

    public override int MaxStockAmount => MaxStockCount;

    public override List<(RewardType Type, float Amount)> GetRewards() => CurrencyModifications.ConvertAll(static item => (item.CurrencyType.AsRewardType(), item.Value));
}
