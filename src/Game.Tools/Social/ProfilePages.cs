using Engine;
using Game.Champions;
using Game.Pets;
using Game.Social;
using Game.Social.Screens;
using Game.Ui;

namespace Game.Tools;

internal sealed class ProfilePages : IGalleryPages
{
    public IEnumerable<GalleryPage> Pages =>
    [
        Page<PlayerProfileDialog>("profile-new"),
        Page<PlayerProfileDialog>("profile-full") with { Progress = (3, 1, 2), Save = Equip, Script = Rename },
        Page<PlayerProfilePlayerNameChangeDialog>("profile-name"),
        Page<PlayerProfileAvatarChangeDialog>("profile-avatars") with { Progress = (3, 1, 2), Save = Equip, Script = Rename },
    ];

    private static GalleryPage Page<T>(string name)
        where T : DialogBase, new() => new(name) { Open = static () => UIManager.Instance.GetDialog<T>().Init(), Ready = GalleryPage.Shows<T> };

    private static void Equip(GallerySave save)
    {
        foreach (var (slot, type) in new[] { ChampionType.Viking, ChampionType.Magician, ChampionType.Space }.Index())
        {
            ChampionSaves.Own(save.Root, type, 12 - slot * 4, slot);
        }

        PetSaves.Equip(save.Get<PetsPersistentData>(), (PetType.Ghost, 5), (PetType.Cat, 14));
    }

    private static IEnumerator<Wait> Rename()
    {
        HeroSaves.Wear("heroic");
        SocialPlayerService.Current.UpdatePlayerName("<b>Wörter_Wärter");
        SocialPlayerService.Current.UpdatePlayerProfilePicture("magician");
        yield return Wait.Seconds(0.2f);
        Scenes.Find<PlayerProfileAvatarChangeDialog>()?.Init();
    }
}
