using Game.App;
using Game.Champions;
using Game.Data;
using Game.Pets;
using Game.Tools;

namespace Game.Tests.Modes;

/// <summary>What a player has prepared for the side modes.</summary>
internal static class Army
{
    /// <summary>The hero, two champions, two pets and a few upgrades.</summary>
    public static void Gather(VaskDB save)
    {
        (save.PlayerData.AddPeopleLevel, save.PlayerData.EvolveLevel) = (4, 2);
        save.HeroesData.UnlockHero();
        ChampionSaves.Own(save, ChampionType.Viking, level: 3, slot: 0);
        ChampionSaves.Own(save, ChampionType.Archer, level: 3, slot: 1);
        PetSaves.Equip(save.PetsData, (PetType.Cat, 4), (PetType.Bee, 4));
    }

    /// <param name="damage">The bonus of cards, gear and everything else that raises everyone's damage.</param>
    public static void Train(float damage) => StatsCalculator.Instance.RegisterStatController(new Bonus(StatSourceFlag.Card, StatType.Damage, damage));
}
