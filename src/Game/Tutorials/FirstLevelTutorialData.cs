using Game.Levels;

namespace Game.Tutorials;

/// <summary>Tuning values for the first level.</summary>
[Engine.Table]
public sealed class FirstLevelTutorialData
{
    public LevelEndHexData Hexagons = new();
    public TimeMachineData TimeMachine = new();
}
