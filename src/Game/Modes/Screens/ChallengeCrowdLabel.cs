using Game.Levels;
using Game.Levels.Screens;

namespace Game.Modes.Screens;

/// <summary>The main game's count of the crowd, in a side mode.</summary>
internal sealed class ChallengeCrowdLabel(SideModePlayer player) : CrowdCountLabel
{
    protected override IPlayer? Player => player.IsKilled ? null : player;
}
