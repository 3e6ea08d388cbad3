namespace Game;

/// <summary>Where a step of an explanation stands in its row.</summary>
public enum FeatureInfoViewHorizontalPosition
{
    Middle = 0,
    Left = 1,
    Right = 2,
}
