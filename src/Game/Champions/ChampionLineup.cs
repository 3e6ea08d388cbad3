using Game.Player;

namespace Game.Champions;

/// <summary>The active champions in a crowd.</summary>
public sealed class ChampionLineup : CrowdLineup<ChampionType, ChampionWarrior>
{
    protected override IEnumerable<ChampionType> ChosenTypes => [];

    protected override ChampionWarrior? Create(ChampionType type) => null;
}
