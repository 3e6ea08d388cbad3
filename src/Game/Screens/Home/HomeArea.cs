namespace Game.Screens;

/// <summary>The places of the home screen that take widgets.</summary>
public enum HomeArea
{
    /// <summary>The corner for the player's profile.</summary>
    TopLeft,

    /// <summary>The corner for the settings.</summary>
    TopRight,

    /// <summary>A column for the season pass, quests and blessings.</summary>
    Left,

    /// <summary>A column for offers.</summary>
    Right,

    /// <summary>Above the upgrades, for a label up to 280 wide and 70 high.</summary>
    BottomLeft,

    /// <summary>Above the upgrades, for the rewarded video.</summary>
    BottomRight,
}
