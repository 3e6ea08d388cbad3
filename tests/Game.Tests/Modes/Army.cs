using Game.App;
using Game.Champions;
using Game.Pets;
using Game.Tools;

namespace Game.Tests.Modes;

/// <summary>What the automatic player brings to a side mode.</summary>
internal static class Army
{
    /// <summary>The hero without gear, and the champions and pets of that day of play, from 1.</summary>
    public static Action<VaskDB> OnDay(int day) => save =>
    {
        int level = 1 + 4 * Math.Min(day, 7) / 7; // a champion's next shards take longer than a day
        save.HeroesData.UnlockHero();
        ChampionSaves.Own(save, ChampionType.Viking, level, slot: 0);
        if (day > 1)
        {
            ChampionSaves.Own(save, ChampionType.Archer, level, slot: 1);
            PetSaves.Equip(save.PetsData, day == 2 ? [(PetType.Cat, 2)] : [(PetType.Cat, day), (PetType.Bee, day)]);
        }
    };

    /// <summary>Stands in for that day's cards, gear and blessings.</summary>
    public static float DamageBonus(int day) => 0.25f * day;
}
