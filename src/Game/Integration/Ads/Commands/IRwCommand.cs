namespace Game;

/// <summary>A reward that is ready to be given, once.</summary>
public interface IRwCommand
{
    RwAdType RwAdType { get; }

    /// <summary>What it will give, for those who show it before.</summary>
    RewardType RewardType { get; }

    float Amount { get; }

    RwCommandResponse Execute();
}

/// <summary>What was paid.</summary>
public readonly record struct RwCommandResponse(RwAdType RwAdType, RewardType RewardType, float Amount);
