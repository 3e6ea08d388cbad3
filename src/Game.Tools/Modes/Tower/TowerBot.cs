/*
 * Plays tower floors with the inherited Play, which waits without steering.
 */
using Game.Core;
using Game.Data;
using Game.Modes;

namespace Game.Tools;

internal sealed class TowerBot() : ChallengeBot(NavigationState.Tower, GameMode.Tower)
{
    protected override string Position => $"floor={TowerManager.FloorIndex + 1}";
}
