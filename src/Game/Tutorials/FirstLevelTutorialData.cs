using Game.Levels;

namespace Game.Tutorials;

/// <summary>Tuning values for the first level.</summary>
[Engine.Table]
public sealed class FirstLevelTutorialData
{
    /// <summary>The coins that replace the level's earnings: enough for one upgrade.</summary>
    public float StartingCoins;

    public LevelEndHexData Hexagons = new();
    public TimeMachineData TimeMachine = new();
}
