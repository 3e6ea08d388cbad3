using Game.Data;

namespace Game.Integration;

/// <summary>A single-use command that grants an ad reward.</summary>
public interface IRwCommand
{
    RwAdType RwAdType { get; }

    /// <summary>Lets the UI preview the reward before the command runs.</summary>
    RewardType RewardType { get; }

    float Amount { get; }

    RwCommandResponse Execute();
}

/// <summary>The reward that a command granted.</summary>
public readonly record struct RwCommandResponse(RwAdType RwAdType, RewardType RewardType, float Amount);
