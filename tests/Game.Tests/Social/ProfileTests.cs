using Engine;
using Game.Core;
using Game.Hero;
using Game.Integration;
using Game.Social;
using Game.Social.Screens;
using Game.Tools;
using Game.Ui;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Social;

public sealed class ProfileTests
{
    private static SocialPlayerService Service => SocialPlayerService.Current;

    [Theory]
    [InlineData("Zoë_Ångström", null)]
    [InlineData("<b>Ann</b>", null)]
    [InlineData("Щёголь_Ґєї", null)]
    [InlineData("Ζωή_Γιώργος", null)]
    [InlineData("Al", "Invalid Name!")]
    [InlineData("SeventeenLetters_", "Invalid Name!")]
    [InlineData("Two words", "Name cannot contain spaces!")]
    [InlineData("Ann👍", "Name contains unsupported characters!")]
    public void ATypedNameIsKeptOverARestartOnlyIfItIsValid(string name, string? complaint)
    {
        bool isValid = complaint == null;
        using var game = OpenProfile();
        var profile = game.Find<PlayerProfileDialog>();
        string oldName = profile.PlayerProfileNameLabel.Value;
        game.Tap(profile.PlayerProfileNameLabel);
        game.Wait(1);
        var dialog = game.Find<PlayerProfilePlayerNameChangeDialog>();
        foreach (char _ in oldName)
        {
            game.Host.Press(Key.Backspace);
        }

        game.Host.Type(name);
        Service.UpdatePlayerInventory(); // its success must not close the dialog
        game.Host.Press(Key.Enter);
        game.Wait(0.5f);
        Assert.True(isValid || game.VisibleTexts.Contains(complaint!));
        game.Wait(0.5f);

        Assert.Equal((isValid ? name : oldName, !isValid), (profile.PlayerProfileNameLabel.Value, dialog.IsEnabled));
        if (!isValid)
        {
            game.Tap("ACCEPT");
            game.Tap("ACCEPT"); // a double click
            game.Wait(0.5f);
            game.Host.Type("x");
            game.Wait(0.1f);
            Assert.Equal(name + "x", dialog.NameField.Text); // the field has the focus again
        }

        game.RestartAfterKill();
        Assert.Equal(isValid ? name : oldName, Service.GetPlayer().playerName);
    }

    [Fact]
    public void TheIdIsCopiedAndOnlyAnAvailableAvatarCanBePicked()
    {
        using var game = OpenProfile();
        var profile = game.Find<PlayerProfileDialog>();
        game.Tap(profile.IdLabel);
        Assert.Equal(OmbreluxCore.Instance!.UserId, Desktop.Clipboard);

        game.Tap(profile.PictureView);
        game.Wait(1);
        var dialog = game.Find<PlayerProfileAvatarChangeDialog>();
        var picked = dialog.AvatarViews.Last(static view => view.PlayerAvatarConfig.IsAvailable);
        game.Tap(picked);
        game.Tap(dialog.AvatarViews.First(static view => !view.PlayerAvatarConfig.IsAvailable));
        game.Tap(dialog.ConfirmAvatarButton);
        game.Wait(1);
        string id = picked.PlayerAvatarConfig.id;
        game.RestartAfterKill();
        Assert.Equal(id, Service.GetPlayerAvatar().id);
    }

    [Fact]
    public void UploadsAroundANameChangeNeverRestoreTheOldName()
    {
        using var game = TestGame.Start(level: 4, era: 2);
        Service.UpdatePlayerInventory();
        Service.UpdatePlayerName("Newname");
        Service.UpdatePlayerInventory();
        Service.UpdatePlayerProfilePicture("viking");
        game.Wait(1);
        Assert.Equal(("Newname", "viking"), (Service.GetPlayer().playerName, Service.GetPlayer().profilePicture));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheWornGearOfTheItemGenerationInUseIsPublishedAndShown(bool useItemSets)
    {
        using var game = TestGame.StartLate(new() { ["use_item_sets"] = $"{useItemSets}" });
        game.Play(AutoPlayer.Play(1, static _ => { }));
        var hero = HeroManager.Instance;
        var worn = useItemSets
            ? Enum.GetValues<HeroItemSlotType>()[1..].Select(slot => hero.ItemV2SaveController.GetEquipped(slot)?.Item)
                .OfType<HeroItemV2>().Select(static item => (item.ItemKey, item.ItemSprite)).ToList()
            : [.. game.Data.HeroesData.HeroSavedDatas.SelectMany(static saved => saved.EquippedItemsKeys).Select(key => (key, hero.ItemConfig.GetItem(key)!.ItemSprite))];
        game.Tap(game.Find<PlayerProfileButton>());
        game.Wait(1);

        var content = JObject.Parse(Service.GetPlayer().content!);
        Assert.Equal(["ombreluxId", "timelineEraPair", "equippedChampions", "equippedPets", "equippedHeroItemKeys"], content.Properties().Select(static field => field.Name));
        Assert.Equal(worn.Select(static item => item.ItemKey), content["equippedHeroItemKeys"]!.ToObject<List<SerializableGuid>>());
        var images = new List<Image>();
        game.Find<PlayerProfileContentContainer>().FindAllInTree(images);
        Assert.NotEmpty(worn);
        Assert.All(worn.Take(4), item => Assert.Contains(images, image => image.Sprite == item.ItemSprite));

        game.RestartWith(new() { ["use_item_sets"] = $"{!useItemSets}" }); // the published gear is of the other generation now
        UIManager.Instance.GetDialog<PlayerProfileDialog>().Init();
        Assert.NotNull(game.Find<PlayerProfileContentContainer>());
    }

    private static TestGame OpenProfile()
    {
        var game = TestGame.Start(level: 4, era: 2);
        game.Wait(1);
        game.Tap(game.Find<PlayerProfileButton>());
        game.Wait(1);
        return game;
    }
}
