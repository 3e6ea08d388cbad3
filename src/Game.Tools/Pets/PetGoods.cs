/*
 * Measures pets by two sums: levels plus the numeric unlock status, and build tokens spent.
 */
using Game.App;

namespace Game.Tools;

internal sealed class PetGoods : IOwnedGoods
{
    public IEnumerable<(string Name, double Value)> Read(VaskDB game) =>
    [
        ("pets", game.PetsData.PetPersistentDatas.Sum(static pet => pet.Level + (int)pet.PetUnlockStatus)),
        ("pet rolls", game.PetsData.TotalSpentPetBuildToken),
    ];
}
