using Game.Levels;

namespace Game.Modes;

/// <summary>A battle: several levels against the warriors of one era.</summary>
public sealed class Battle
{
    public EraType EraType;

    public Era Era => GameContent.Current.Timelines.GetEraByType(EraType);
}
