using Engine;

namespace Game.Levels;

/// <summary>What is different in the very first level, which only teaches steering.</summary>
[Table]
public sealed class FirstLevelData
{
    /// <summary>The wall at the end. It must be unbreakable, or the first era would end there.</summary>
    public LevelEndHexData Hexagons = new();

    /// <summary>Time machines level up sooner.</summary>
    public TimeMachineData TimeMachine = new();

    public static FirstLevelData Current => Tables.Get<FirstLevelData>("levels/first_level");
}
