/*
 * Lists the states that a place in a grid can have.
 */
namespace Game;

public enum GridStatus
{
    Available,
    Taken,
    Locked,
}
