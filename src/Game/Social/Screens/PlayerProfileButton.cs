using Game.Champions;
using Game.Screens;
using Game.Ui;

namespace Game.Social.Screens;

[HomeWidget(HomeArea.TopLeft)]
public sealed class PlayerProfileButton() : AvatarButton(132), IHomeWidget
{
    private static SocialPlayerService Service => SocialPlayerService.Current;

    public void Setup()
    {
        Service.OnPlayerUpdateSucceed += Init;
        ChampionsSaveController.OnChampionUnlocked += _ => ToggleIndicator(true);
        Clicked += () =>
        {
            UIManager.Instance.GetDialog<PlayerProfileDialog>().Init();
            ToggleIndicator(false);
        };
    }

    public void Init()
    {
        Active = Service is { IsSocialServiceActiveAndInitialized: true, IsFeatureUnlock: true };
        if (Active)
        {
            Show(Service.GetPlayerAvatar());
        }
    }
}
