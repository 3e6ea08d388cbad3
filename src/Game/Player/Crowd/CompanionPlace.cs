namespace Game.Player;

/// <summary>A companion's place in the crowd's formation.</summary>
public enum CompanionPlace
{
    /// <summary>The innermost slots, before the warriors.</summary>
    Middle,

    Front,
    Back,
}
