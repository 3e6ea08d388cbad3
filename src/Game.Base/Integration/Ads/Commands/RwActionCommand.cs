using Game.Data;

namespace Game.Integration;

/// <summary>Wraps an action that grants no displayable amount.</summary>
internal sealed class RwActionCommand(RwAdType adType, Action action, RewardType rewardType = RewardType.None) : IRwCommand
{
    public RwAdType RwAdType => adType;

    public RewardType RewardType => rewardType;

    public float Amount => 0;

    public RwCommandResponse Execute()
    {
        action();
        return new(adType, RewardType.None, 0);
    }
}
