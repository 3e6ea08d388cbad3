using Engine;
using Game.Champions;
using Game.Pets;
using Game.Ui;

namespace Game.Social.Screens;

/// <summary>The profile's showcase: three champions, three pets, and the hero with his gear.</summary>
public sealed class PlayerProfileContentContainer : Element
{
    private const int LineUpSize = 3;
    private const float TitleHeight = 62, SectionHeight = TitleHeight + PlayerItemInventoryView.Height + 8;

    private readonly PlayerItemInventoryView[] _champions, _pets;

    public PlayerProfileContentContainer()
    {
        (_champions, _pets) = (AddLineUp("CHAMPIONS", 0), AddLineUp("PETS", SectionHeight));
    }

    public void Init(SocialPlayerContent content)
    {
        for (int slot = 0; slot < LineUpSize; slot++)
        {
            ShowChampion(_champions[slot], content.equippedChampions.ElementAtOrDefault(slot));
            ShowPet(_pets[slot], content.equippedPets.ElementAtOrDefault(slot));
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
                Add(new PlayerItemInventoryView().At(slot * (PlayerItemInventoryView.Width + 14), top + TitleHeight, PlayerItemInventoryView.Width, PlayerItemInventoryView.Height))),
        ];
    }
}
