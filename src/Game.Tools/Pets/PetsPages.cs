using Engine;
using Game.Data;
using Game.Levels;
using Game.Pets;
using Game.Pets.Screens;
using Game.Player;
using Game.Ui;

namespace Game.Tools;

internal sealed class PetsPages : IGalleryPages
{
    private static readonly List<PetType> _tenPets =
        [PetType.Cat, PetType.Bee, PetType.Owl, PetType.Ghost, PetType.Dragon, PetType.Bat, PetType.Ufo, PetType.Turtle, PetType.Drone, PetType.DroneBrain];

    private static PetsTab Tab => PetShortcuts.Tab;

    public IEnumerable<GalleryPage> Pages =>
    [
        Page("tab"),
        Page("tab-new") with { Save = null },
        Page("tab-locked") with { Progress = (1, 3, 2), Save = null },
        Page("tab-swap", static () => Tab.TogglePetEquipped(PetType.Cat)),
        Page("inspect", static () => Tab.OpenPetInspectDialog(PetType.Dragon)),
        Page("inspect-affordable", static () => Tab.OpenPetInspectDialog(PetType.Bee)),
        Page("inspect-max", static () => Tab.OpenPetInspectDialog(PetType.Cat)),
        Page("inspect-unlockable", static () => Tab.OpenPetInspectDialog(PetType.Octopus)),
        Page("inspect-collecting", static () => Tab.OpenPetInspectDialog(PetType.Drone02)),
        Page("inspect-hidden", static () => Tab.OpenPetInspectDialog(PetType.DroneSteampunk)),
        Page("summon-egg", static () => Tab.OpenPetCollectDialog([PetType.Ufo]), 1.8f),
        Page("summon-crack", static () => Tab.OpenPetCollectDialog(_tenPets), 2.15f),
        Page("summon-one", static () => Tab.OpenPetCollectDialog([PetType.Drone02]), 3.5f),
        Page("summon-ten", static () => Tab.OpenPetCollectDialog(_tenPets), 3.6f),
        Dialog<PetSummonLevelInfoDialog>("summon-chances"),
        Dialog<PetBuildDialog>("build"),
        Dialog<PetBuildLevelInfoDialog>("build-chances"),
        Dialog<PetsShopDialog>("shop-market"),
        Page("shop-offers") with { Script = OpenOffers },
        Dialog<PetMonthlyCardDialog>("card") with { Save = null },
        Dialog<PetMonthlyCardDialog>("card-active"),
        Dialog<PetsStatsInfoDialog>("stats"),
        Dialog<PetsFeatureInfoDialog>("info") with { SettleSeconds = 4 },
        new("pets-home") { Progress = (2, 2, 3), Save = Collect },
        new("pets-run-large-crowd") { Progress = (2, 2, 3), Save = Collect, Open = RunWithLargeCrowd, SettleSeconds = 2.7f },
        new("pets-run") { Progress = (2, 2, 3), Save = Collect, Open = static () => GameManager.Instance.StartGame(), SettleSeconds = 2.5f },
    ];

    private static GalleryPage Page(string name, Action? open = null, float seconds = 1) =>
        new("pets-" + name) { Progress = (2, 2, 3), Save = Collect, Script = () => NavigationPages.OnTab<PetsTab>(_ => open?.Invoke()), SettleSeconds = seconds };

    private static GalleryPage Dialog<T>(string name)
        where T : DialogBase, new() => Page(name, static () => Tab.GetCoveringDialog<T>().Init());

    private static void RunWithLargeCrowd()
    {
        GameManager.Instance.StartGame();
        CrowdController.AddWarriors(35);
    }

    private static IEnumerator<Wait> OpenOffers()
    {
        yield return Wait.For(NavigationPages.OnTab<PetsTab>(static _ => Tab.GetCoveringDialog<PetsShopDialog>().Init()));
        yield return Wait.For(Bot.Tap(Tab.GetCoveringDialog<PetsShopDialog>().OfferTab.TabButton));
    }

    private static void Collect(GallerySave save)
    {
        var data = save.Root.PetsData;
        var player = save.Root.PlayerData;
        PetSaves.Equip(data, (PetType.Dragon, 12), (PetType.Bee, 9), (PetType.Owl, 14));
        PetSaves.Own(data, (PetType.Ghost, 5), (PetType.Jellyfish, 3), (PetType.Cat, 50), (PetType.Turtle, 4), (PetType.Bat, 1));
        data.CollectedEggCount = 96;
        data.IsPetBuildUnlocked = true;
        data.TotalSpentPetBuildToken = 470;
        data.UnlockedPetBuildSlotCount = 4;
        data.PetBuildPersistentDatas = new()
        {
            [0] = PetBuildPersistentData.CreatePetBuildPersistentData(RarityQuality.Legendary, new() { StatType = StatType.Damage, Value = 0.9f }, true),
            [1] = PetBuildPersistentData.CreatePetBuildPersistentData(RarityQuality.Uncommon, new() { StatType = StatType.Income, Value = 0.09f }, false),
            [2] = PetBuildPersistentData.CreatePetBuildPersistentData(RarityQuality.Rare, new() { StatType = StatType.ChampionDamageMultiplier, Value = 4.5f }, false),
        };
        player.PetCurrencies = new()
        {
            [CurrencyType.PetEgg] = 3,
            [CurrencyType.PetFood] = 1860,
            [CurrencyType.PetBuildToken] = 45,
            [CurrencyType.BeePetEgg] = 8,
            [CurrencyType.OwlPetEgg] = 3,
            [CurrencyType.GhostPetEgg] = 1,
            [CurrencyType.OctopusPetEgg] = 3,
            [CurrencyType.Drone02PetEgg] = 1,
        };
    }
}
