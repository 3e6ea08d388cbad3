namespace Game.Data;

/// <summary>What a run completed beyond its level. Saved as a number.</summary>
public enum CompletedStage
{
    None,
    Era,
    Timeline,
}
