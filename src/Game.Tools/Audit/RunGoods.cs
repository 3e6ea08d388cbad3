using Game.App;
using Game.Player;

namespace Game.Tools;

internal sealed class RunGoods : IOwnedGoods
{
    public IEnumerable<(string Name, double Value)> Read(VaskDB game) =>
    [
        ("levels", game.LevelData.globalLevelIndex),
        ("upgrades", Enum.GetValues<UpgradeType>().Sum(type => IdleUpgradeCommand.GetSavedLevel(game.PlayerData, type))),
        ("energy", game.EnergyData.EnergyAtLastResetDate),
    ];
}
