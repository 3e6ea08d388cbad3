using Game.App;
using Game.Data;

namespace Game.Tools;

internal sealed class RunGoods : IOwnedGoods
{
    public IEnumerable<(string Name, double Value)> Read(VaskDB game) =>
    [
        ("levels", game.LevelData.globalLevelIndex),
        ("upgrades", UpgradeLevels(game.PlayerData)),
        ("energy", GetReceivedEnergy(game.EnergyData)),
    ];

    /// <summary>Moves with energy that is granted or spent, but not with the regenerated, which can arrive in the frame of a payment.</summary>
    private static double GetReceivedEnergy(EnergyData data)
    {
        var energy = EnergyManager.Instance.EnergyController;
        double cooldowns = (data.LastEnergySpentTime - DateTime.UnixEpoch).TotalSeconds / energy.EnergyIncrementCooldownInSeconds;
        return Math.Round(data.EnergyAtLastResetDate - cooldowns * energy.EnergyIncrementAmount, 3);
    }

    private static double UpgradeLevels(PlayerData player) =>
        player.fireRateLevel + player.rangeLevel + player.incomeLevel + player.TimeMachineLevel + player.AddPeopleLevel + player.EvolveLevel;
}
