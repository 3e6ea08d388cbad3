/*
 * Selects the hexagon and extras that an EraProgressElement shows.
 */
namespace Game.Screens;

public enum EraProgressStatus
{
    Completed,
    Current,
    Next,
    Boss,
}
