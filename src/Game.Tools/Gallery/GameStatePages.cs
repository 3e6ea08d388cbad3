using Engine;
using Game.Core;
using Game.Levels;
using Game.Levels.Screens;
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
    ];

    private static IEnumerator<Wait> DieAtTheBoss()
    {
        yield return Wait.For(EraPages.HurtBoss());
        GameManager.Instance.PlayerKilled(SectionType.LevelEndShooter);
    }
}
