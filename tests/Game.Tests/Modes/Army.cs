using Game.Champions;
using Game.Data;
using Game.Pets;
using Game.Tools;

namespace Game.Tests.Modes;

/// <summary>What the automatic player brings to a side mode.</summary>
internal static class Army
{
    /// <summary>The hero without gear, two champions and two pets, as after the first week.</summary>
    public static void AfterAWeek(VaskDB save)
    {
        save.HeroesData.UnlockHero();
        ChampionPages.Own(save, ChampionType.Viking, level: 5, slot: 0);
        ChampionPages.Own(save, ChampionType.Archer, level: 5, slot: 1);
        PetSaves.Equip(save.PetsData, (PetType.Ghost, 8), (PetType.Bee, 8));
    }
}
