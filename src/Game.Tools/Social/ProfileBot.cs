using Engine;
using Game.Screens;
using Game.Social;
using Game.Social.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>Wears the avatar of the newest champion.</summary>
internal sealed class ProfileBot : IAutoPlayerBehaviour
{
    public int Order => 30;

    private static SocialPlayerService Service => SocialPlayerService.Current;

    public IEnumerator<Wait> BetweenRuns()
    {
        var avatar = PlayerProfileUIAssets.Current.PlayerAvatars.FindLast(static avatar => avatar.championType != Champions.ChampionType.None && avatar.IsAvailable);
        if (avatar == null || UIManager.Instance.HomePanel.GetWidget<PlayerProfileButton>() is not { Active: true } button || Service.GetPlayerAvatar() == avatar)
        {
            yield break;
        }

        yield return Wait.For(Bot.Tap(button));
        yield return Wait.For(Bot.Tap(UIManager.Instance.GetDialog<PlayerProfileDialog>().PictureView));
        var dialog = UIManager.Instance.GetDialog<PlayerProfileAvatarChangeDialog>();
        yield return Wait.For(Bot.Tap(dialog.AvatarViews.First(view => view.PlayerAvatarConfig == avatar)));
        yield return Wait.For(Bot.Tap(dialog.ConfirmAvatarButton));
        yield return Wait.For(Bot.WaitFor(() => Service.GetPlayerAvatar() == avatar, "the new avatar"));
        Bot.Report(AutoFeature.Profile, $"avatar={avatar.id}");
    }
}
