/*
 * Lists the states of a Grid tile; Available is 0, so newly allocated tiles start with it.
 */
namespace Game.Extras;

public enum GridStatus
{
    Available,
    Taken,
    Locked,
}
