using Game.Levels;

namespace Game.Modes;

/// <summary>A dungeon: several levels with one era's theme.</summary>
public sealed class Dungeon
{
    public EraType EraType;

    public Era Era => GameContent.Current.Timelines.GetEraByType(EraType);
}
