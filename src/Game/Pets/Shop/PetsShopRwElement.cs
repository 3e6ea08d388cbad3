using Game.Data;
using Game.Integration;

namespace Game.Pets;

/// <summary>Free claims first, then videos.</summary>
public sealed class PetsShopRwElement : PetsShopElement
{
    public RWAdSource RWAdSource = null!;

    public override string ID => RWAdSource.Guid.ToHexString();

    public override int MaxStockAmount => RWAdSource.DailyLimit + (RWAdSource.CanClaimForFree ? RWAdSource.FreeCount : 0);

    public bool IsFree => AdData.Current.CanClaimableForFree(RWAdSource);

    public int ClaimsLeft
    {
        get
        {
            var used = AdData.Current.GetDataByGUID(RWAdSource.Guid);
            return Math.Max(0, RWAdSource.DailyLimit - used.DailyCount) + (IsFree ? RWAdSource.FreeCount - used.FreeCount : 0);
        }
    }

    public override List<(RewardType Type, float Amount)> GetRewards() =>
        [.. RWAdSource.RWCommands.Select(static config => config.GetCommand(null)).OfType<IRwCommand>()
            .Where(static command => command.RwAdType == RwAdType.Reward).Select(static command => (command.RewardType, command.Amount))];
}
