using Engine;

namespace Game;

/// <summary>How a rewarded video pays.</summary>
public enum RwAdType
{
    Unidentified,
    InLevelUpgrade,
    LevelEndMultiplier,
    Reward,
    Reroll,
    Blessing,
    SkipResearchTime,
}

/// <summary>The settings of a reward. It makes a new command each time.</summary>
public abstract class RwAdCommandConfig
{
    /// <param name="sourceRect">The element that started the video, where the reward flies from.</param>
    public abstract IRwCommand? GetCommand(Element? sourceRect);
}

public interface IRwCommand
{
    RwAdType RwAdType { get; }

    RewardType RewardType { get; }

    float Amount { get; }

    RwCommandResponse Execute();
}

/// <summary>What was paid.</summary>
public readonly record struct RwCommandResponse(RwAdType RwAdType, RewardType RewardType, float Amount);
