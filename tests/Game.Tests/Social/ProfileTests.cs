using Engine;
using Game.Integration;
using Game.Social;
using Game.Social.Screens;
using Game.Tests.Modes;

namespace Game.Tests.Social;

public sealed class ProfileTests
{
    private static SocialPlayerService Service => SocialPlayerService.Current;

    [Theory]
    [InlineData("Zoë_Ångström", true)]
    [InlineData("<b>Ann</b>", true)]
    [InlineData("Al", false)]
    [InlineData("SeventeenLetters_", false)]
    [InlineData("Two words", false)]
    [InlineData("Ann👍", false)]
    public void ATypedNameIsKeptOverARestartOnlyIfItIsValid(string name, bool isValid)
    {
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
        game.Host.Press(Key.Enter);
        game.Wait(1);

        Assert.Equal((isValid ? name : oldName, !isValid), (profile.PlayerProfileNameLabel.Value, dialog.IsEnabled));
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

    private static TestGame OpenProfile()
    {
        var game = TestGame.Start(level: 4, era: 2);
        game.Wait(1);
        game.Tap(game.Find<PlayerProfileButton>());
        game.Wait(1);
        return game;
    }
}
