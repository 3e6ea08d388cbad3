namespace Game;

/// <summary>The numbers of the very first level.</summary>
[Engine.Table]
public sealed class FirstLevelTutorialData
{
    public LevelEndHexData Hexagons = new();
    public TimeMachineData TimeMachine = new();
}
