namespace Game.Levels.Screens;

public enum EraProgressStatus
{
    Completed,
    Current,
    Next,
    Boss,
}
