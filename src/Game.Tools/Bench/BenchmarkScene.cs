using System.Numerics;
using Engine;
using Game.App;
using Game.Champions;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Pets;
using Game.Player;

namespace Game.Tools;

/// <summary>The worst-case fight for benchmarks: 45 warriors, the hero, 3 pets and 3 casting champions keep 600 bullets in flight against 25 enemies in a real level.</summary>
public static class BenchmarkScene
{
    internal const int Warriors = 45, Enemies = 25;

    private const int ShotsAtOnce = 3, EnemiesPerRow = 5;
    private const float Distance = 18;

    /// <summary>Far more than the champions take away during a measurement: one hit deals up to 40 million.</summary>
    private const float EnemyHealth = 1e11f;

    /// <summary>Their last skills have the most projectiles and effects.</summary>
    private static readonly ChampionType[] _costliestChampions = [ChampionType.Magician, ChampionType.Egypt, ChampionType.Futuristic];

    /// <summary>Starts the fight from the home screen. It never ends, because no unit can die.</summary>
    public static IEnumerator<Wait> StartFight()
    {
        if (LevelManager.Instance.CurrentLevel!.Player.GetCrowdController().GetChampions().Count == 0)
        {
            yield return Wait.For(EquipCompanions());
        }

        var crowd = StartStandoff(Enemies, Distance, fireRate: 0.5f);
        var player = LevelManager.Instance.CurrentLevel!.Player;
        crowd.Run(KeepCasting([.. crowd.GetChampions()]));
        FillCrowd(crowd);
        crowd.SetShotCount(ShotsAtOnce);
        var limits = PlayerShootingSettings.Current;
        player.Upgrade(limits.MaxFireRate, UpgradeType.FireRate);
        player.Upgrade(limits.MaxRange, UpgradeType.Range);
    }

    /// <summary>Gives the player a hero in a full set, three champions and three pets. Call at the home screen.</summary>
    public static IEnumerator<Wait> EquipCompanions()
    {
        yield return Wait.For(Bot.Settle());
        FieldHero();
        FieldChampions();
        yield return Wait.For(FieldPets());
    }

    /// <summary>Brings the crowd to its full size and makes all its members invincible.</summary>
    internal static void FillCrowd(CrowdController crowd)
    {
        int missing = Math.Max(0, Warriors - crowd.Warriors.Count);
        crowd.Reserve(missing + 10); // what is in reserve already is for the gates
        crowd.IncreaseWarriorCount(missing);
        foreach (var member in crowd.Fighters)
        {
            member.ToggleInvincibility(true);
        }
    }

    private static IEnumerator<Wait> FieldPets()
    {
        var pets = PetsManager.Instance;
        pets.PetMonthlyCardController.ActivatePetMonthlyCard();
        foreach (var (slot, pet) in new[] { PetType.Dragon, PetType.DroneBrain, PetType.Octopus }.Index())
        {
            pets.SlotController.SetSlotStatus(slot, PetSlotStatus.Empty);
            pets.SaveController.ForceUnlockPetDebug(pet);
            PetsPersistentData.Current.GetPetPersistentData(pet).Level = pets.Config.MaximumPetLevel;
            pets.EquipPet(pet, slot);
            yield return Wait.Until(() => pets.SlotController.IsPetEquipped(pet));
        }
    }

    /// <summary>Starts a run in which the crowd stands on an empty road, facing enemies that cannot die.</summary>
    internal static CrowdController StartStandoff(int enemies, float distance, float fireRate)
    {
        var level = LevelManager.Instance.CurrentLevel!;
        var player = level.Player;
        foreach (var child in level.Children.ToList())
        {
            if (child is Spawnable)
            {
                child.DestroyNow();
            }
        }

        for (int i = 0; i < enemies; i++)
        {
            PlaceEnemy(level, new Vector3((i % EnemiesPerRow - EnemiesPerRow / 2) * 1.8f, 0, distance + i / EnemiesPerRow * 1.5f), fireRate);
        }

        GameManager.Instance.StartGame();
        var runner = player.GetPlayerRunnerController();
        runner.PlayerVerticalSpeed = 0;
        var crowd = player.GetCrowdController();
        foreach (var elite in crowd.Companions.OfType<EliteWarrior>())
        {
            elite.ToggleInvincibility(true);
        }

        return crowd;
    }

    private static void FieldHero()
    {
        var crowd = LevelManager.Instance.CurrentLevel!.Player.GetCrowdController();
        if (crowd.Heroes.Count == 0)
        {
            HeroWarrior.Spawn(crowd, HeroManager.Instance.Config);
        }

        HeroSaves.Wear("heroic");
    }

    private static void FieldChampions()
    {
        foreach (var (slot, type) in _costliestChampions.Index())
        {
            ChampionSaves.Own(DataManager.Instance.VaskDB, type, level: 15, slot);
        }

        LevelManager.Instance.CurrentLevel!.Player.GetCrowdController().Find<ChampionLineup>()!.Refresh();
    }

    /// <summary>Casts far more often than a run does. The first casts overlap, so that the pools are full before the measurement.</summary>
    private static IEnumerator<Wait> KeepCasting(ChampionWarrior[] champions)
    {
        for (int casts = 0; ; casts++)
        {
            foreach (var champion in champions)
            {
                champion.Champion.SkillStrategies[^1].Execute(champion);
            }

            yield return Wait.Seconds(casts < 3 ? 0.6f : 1.5f);
        }
    }

    private static void PlaceEnemy(Level level, Vector3 position, float fireRate)
    {
        var enemy = level.Add(new Enemy());
        enemy.Setup(new EnemySpawnData
        {
            position = position,
            scale = Vector3.One,
            EnemyLevel = 1,
            FireRate = fireRate,
            Range = 1.5f,
        });
        enemy.Init();
        var warrior = enemy.FindInTree<EnemyWarrior>()!;
        warrior.SetMaxHealth(EnemyHealth);
        warrior.Hit(new HitInfo(1, null)); // shows the health bar now, which would allocate in mid-fight
    }
}
