/*
 * Names the formations in which a wave's enemies can stand.
 */
namespace Game.Tools;

internal enum WaveShape
{
    Block,
    Wedge,
    Column,
    Flanks,
}
