using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Screens;
using Game.Ui;

namespace Game.Tools;

/// <summary>The main game's states, from the loading screen to the revive offer.</summary>
internal sealed class GameStatePages : IGalleryPages
{
    private const string SampleFailure = "tables/eras.json: Rows[0].Name is missing";

    public IEnumerable<GalleryPage> Pages =>
    [
        new("loading") { Open = () => LoadingPanel.Instance.ShowLoadingPanel(), Ready = GalleryPage.Shows<LoadingView> },
        new("loading-failed") { Open = () => LoadingPanel.Instance.ShowFailure(new InvalidDataException(SampleFailure)), ExpectedError = SampleFailure },
        new("home") { Ready = AutoPlayer.IsAtHome },
        new("run") { Open = () => GameManager.Instance.StartGame(), Ready = () => GameManager.Instance.IsRunning },
        new("popup-revive") { Progress = (1, 6, 3), Script = DieAtTheBoss, Ready = GalleryPage.Shows<RevivePopup> },
        new("popup-revive-refused") { Progress = (1, 6, 3), Script = ReviveWithoutDiamonds, Ready = GalleryPage.Shows<RevivePopup> },
    ];

    private static IEnumerator<Wait> DieAtTheBoss()
    {
        yield return Wait.For(EraPages.HurtBoss());
        GameManager.Instance.PlayerKilled(SectionType.LevelEndShooter);
    }

    private static IEnumerator<Wait> ReviveWithoutDiamonds()
    {
        CurrencyManager.Instance.SetCurrency(new(CurrencyType.Diamond, 0, Core.GameMode.Any, CurrencyActionSource.None));
        yield return Wait.For(DieAtTheBoss());
        yield return Wait.Until(GalleryPage.Shows<RevivePopup>);
        yield return Wait.For(Bot.Tap(Scenes.Find<RevivePopup>()!.ReviveButton));
        UIManager.Instance.PopupController.GetPopupByType(PopupType.Shop)!.Exit();
    }
}
