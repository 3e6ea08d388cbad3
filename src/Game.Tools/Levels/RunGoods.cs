using Game.App;
using Game.Data;

namespace Game.Tools;

internal sealed class RunGoods : IOwnedGoods
{
    public IEnumerable<(string Name, double Value)> Read(VaskDB game) =>
    [
        ("levels", game.LevelData.globalLevelIndex),
        ("upgrades", UpgradeLevels(game.PlayerData)),
        ("energy", game.EnergyData.EnergyAtLastResetDate),
    ];

    private static double UpgradeLevels(PlayerData player) =>
        player.fireRateLevel + player.rangeLevel + player.incomeLevel + player.TimeMachineLevel + player.AddPeopleLevel + player.EvolveLevel;
}
