using Engine;
using Game.Champions;
using Game.Core;
using Game.Hero;
using Game.Hero.Screens;
using Game.Pets;
using Game.Ui;

namespace Game.Social.Screens;

/// <summary>The profile's showcase: three champions, three pets, and the hero with his gear.</summary>
public sealed class PlayerProfileContentContainer : Element
{
    private const int LineUpSize = 3, HeroItemCountToDisplay = 4;
    private const float HeroHeight = 420, StageWidth = 440, ItemStep = 204;
    private const float TitleHeight = 62;
    private const float SectionHeight = TitleHeight + PlayerItemInventoryView.Height + 8;

    private readonly PlayerItemInventoryView[] _champions, _pets;
    private readonly Kit.ItemTile[] _heroItems;
    private readonly HeroModelToRawTextureRenderer _hero = new(StageWidth / HeroHeight);

    public PlayerProfileContentContainer()
    {
        _champions = AddLineUp("CHAMPIONS", 0);
        _pets = AddLineUp("PETS", SectionHeight);
        AddTitle("HERO", 2 * SectionHeight);
        var heroPanel = Add(new Kit.Panel("inset").At(0, 2 * SectionHeight + TitleHeight, 880, HeroHeight));
        heroPanel.Add(new Kit.Stage(_hero, StageWidth, HeroHeight).At(0, 0, StageWidth, HeroHeight));
        _heroItems =
        [
            .. Enumerable.Range(0, HeroItemCountToDisplay).Select(index =>
                heroPanel.Add(new Kit.ItemTile().CenterAt(StageWidth + 16 + (index % 2 + 0.5f) * ItemStep, 6 + (index / 2 + 0.5f) * ItemStep))),
        ];
    }

    public void Init(SocialPlayerContent content)
    {
        for (int slot = 0; slot < LineUpSize; slot++)
        {
            ShowChampion(_champions[slot], content.equippedChampions.ElementAtOrDefault(slot));
            ShowPet(_pets[slot], content.equippedPets.ElementAtOrDefault(slot));
        }

        foreach (var (index, tile) in _heroItems.Index())
        {
            ShowHeroItem(tile, content.equippedHeroItemKeys.ElementAtOrDefault(index), HeroShortcuts.GetSlotIcon(HeroShortcuts.SlotTypes[index]));
        }

        _hero.Init();
    }

    private static void ShowHeroItem(Kit.ItemTile tile, SerializableGuid key, Sprite hint)
    {
        var hero = HeroManager.Instance;
        if (hero.UseItemSets && hero.ItemConfig.GetItemV2(key) is { } item && hero.ItemV2SaveController.GetEquipped(item.ItemSlotType) is { } worn)
        {
            tile.Show(worn.Rarity.UiColor, item.ItemSprite);
        }
        else if (!hero.UseItemSets && hero.ItemConfig.GetItem(key) is { } levelled)
        {
            tile.Show(levelled.Rarity.UiColor, levelled.ItemSprite);
        }
        else
        {
            tile.ShowEmpty(hint);
        }
    }

    private static void ShowChampion(PlayerItemInventoryView tile, ChampionType type)
    {
        if (ChampionsManager.Instance is { IsFeatureUnlock: true, SaveController: { } save } manager && manager.Config.TryGetChampion(type, out var champion))
        {
            tile.Show(champion.Rarity, champion.Sprite, champion.Name, save.GetChampionLevel(type));
        }
        else
        {
            tile.ShowEmpty("viking");
        }
    }

    private static void ShowPet(PlayerItemInventoryView tile, PetType type)
    {
        if (PetsManager.Instance is { IsFeatureUnlock: true, SaveController: { } save } manager && manager.Config.TryGetPetConfig(type, out var pet))
        {
            tile.Show(pet.Rarity, pet.Sprite, pet.Name, save.GetPetLevel(type));
        }
        else
        {
            tile.ShowEmpty("paw");
        }
    }

    private void AddTitle(string title, float top) => Add(new Kit.Text(title, 44) { Align = Anchor.Left }.At(8, top, 600, TitleHeight));

    private PlayerItemInventoryView[] AddLineUp(string title, float top)
    {
        AddTitle(title, top);
        return
        [
            .. Enumerable.Range(0, LineUpSize).Select(slot =>
                Add(new PlayerItemInventoryView().At(
                    slot * (PlayerItemInventoryView.Width + 14), top + TitleHeight, PlayerItemInventoryView.Width, PlayerItemInventoryView.Height))),
        ];
    }
}
