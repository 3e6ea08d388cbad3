using System.Text.Json.Serialization;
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
[JsonConverter(typeof(RwAdCommandConverter))]
public abstract class RwAdCommandConfig
{
    /// <summary>What tables call this kind of reward.</summary>
    public string Kind = "";

    /// <param name="sourceRect">The element that started the video, where the reward flies from.</param>
    /// <returns>Null when there is nothing to give now.</returns>
    public abstract IRwCommand? GetCommand(Element? sourceRect);
}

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
