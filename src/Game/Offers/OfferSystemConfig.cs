namespace Game.Offers;

/// <summary>Base class of an offer's table.</summary>
public abstract class OfferSystemConfig
{
    /// <summary>The progress from which the offer runs.</summary>
    public TimeLineEraLevelConfig TimeLineEraLevelConfig = new();

    /// <summary>How long an activation lasts, in seconds.</summary>
    public float CountdownTime;

    /// <summary>How long the offer stays away afterwards, in seconds.</summary>
    public float CooldownTime;
}
