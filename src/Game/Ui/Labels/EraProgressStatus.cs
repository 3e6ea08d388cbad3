/*
 * Names four states of an era, numbered from 0 in order.
 */
namespace Game.Ui;

public enum EraProgressStatus
{
    Completed,
    Current,
    Next,
    Boss,
}
