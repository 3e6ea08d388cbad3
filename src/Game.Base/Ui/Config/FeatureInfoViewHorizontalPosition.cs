namespace Game.Ui;

/// <summary>Horizontal position of a step in a feature info dialog.</summary>
public enum FeatureInfoViewHorizontalPosition
{
    Middle = 0,
    Left = 1,
    Right = 2,
}
