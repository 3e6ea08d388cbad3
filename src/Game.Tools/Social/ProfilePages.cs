using Engine;
using Game.Champions;
using Game.Data;
using Game.Pets;
using Game.Social;
using Game.Social.Screens;
using Game.Ui;
using OmbreluxSocial;

namespace Game.Tools;

internal sealed class ProfilePages : IGalleryPages
{
    public IEnumerable<GalleryPage> Pages =>
    [
        Page<PlayerProfileDialog>("profile-new"),
        Page<PlayerProfileDialog>("profile-full") with { Progress = (3, 1, 2), Save = Equip, Script = Rename },
        Page<PlayerProfilePlayerNameChangeDialog>("profile-name"),
        Page<PlayerProfilePlayerNameChangeDialog>("profile-name-alphabets") with { Script = TypeName },
        Page<PlayerProfileAvatarChangeDialog>("profile-avatars") with { Progress = (3, 1, 2), Save = Equip, Script = Rename },
    ];

    private static GalleryPage Page<T>(string name)
        where T : DialogBase, new() =>
        new(name) { Save = static _ => Register(), Open = static () => UIManager.Instance.GetDialog<T>().Init(), Ready = GalleryPage.Shows<T> };

    /// <summary>A new player would get random ids, which the profile shows.</summary>
    private static void Register()
    {
        const string Id = "0123456789abcdef0123456789abcdef";
        Preferences.Set(OmbreluxConstants.USER_DB_ID, Id);
        Host.Current.Options.Store.Write(LocalSocialBackend.FileName, $$"""{"socialId":"{{Id}}"}""");
    }

    private static void Equip(GallerySave save)
    {
        Register();
        foreach (var (slot, type) in new[] { ChampionType.Viking, ChampionType.Magician, ChampionType.Space }.Index())
        {
            ChampionSaves.Own(save.Root, type, 12 - slot * 4, slot);
        }

        PetSaves.Equip(save.Get<PetsPersistentData>(), (PetType.Ghost, 5), (PetType.Cat, 14));
    }

    private static IEnumerator<Wait> TypeName()
    {
        yield return Wait.Frame;
        Scenes.Find<PlayerProfilePlayerNameChangeDialog>()!.NameField.Text = "Häger_Щёголь_Γιώργη";
    }

    private static IEnumerator<Wait> Rename()
    {
        HeroSaves.Wear("heroic");
        SocialPlayerService.Current.UpdatePlayerName("<b>Zoë_Жук_Σοφία");
        SocialPlayerService.Current.UpdatePlayerProfilePicture("magician");
        yield return Wait.Seconds(0.2f);
        Scenes.Find<PlayerProfileAvatarChangeDialog>()?.Init();
    }
}
