namespace Game;

/// <summary>A dungeon: several levels in the look of one era.</summary>
public sealed class Dungeon
{
    public EraType EraType;

    public Era Era => GameContent.Current.Timelines.GetEraByType(EraType);
}
