using System.Numerics;
using Engine;
using Game.Data;
using Game.Levels;
using Game.Player;
using Game.Ui;

namespace Game.Tools;

/// <summary>The main game's states, from the loading screen to the results.</summary>
internal sealed class GameStatePages : IGalleryPages
{
    private const string SampleFailure = "tables/eras.json: Rows[0].Name is missing";

    public IEnumerable<GalleryPage> Pages =>
    [
        new("loading") { Open = () => LoadingPanel.Instance.ShowLoadingPanel(), Ready = GalleryPage.Shows<LoadingView> },
        new("loading-failed") { Open = () => LoadingPanel.Instance.ShowFailure(new InvalidDataException(SampleFailure)), ExpectedError = SampleFailure },
        new("home") { Ready = AutoPlayer.IsAtHome },
        new("run") { Open = () => GameManager.Instance.StartGame(), Ready = () => GameManager.Instance.IsRunning },
        new("revive") { Open = OfferRevive },
        Results("level-end", State.LevelSuccess) with { Progress = (1, 4, 7) },
        Results("era-unlocked", State.EraUnlock) with { Progress = (1, 3, 2) },
        Results("timeline-unlocked", State.TimelineUnlock) with { Progress = (2, 1, 2) },
    ];

    private static GalleryPage Results(string name, State state) => new(name)
    {
        Script = () => FinishRun(state),
        Ready = () => UIManager.Instance.CurrentState == state && GalleryPage.Shows<ContinueButton>(),
        SettleSeconds = 2,
    };

    private static void OfferRevive()
    {
        GameManager.Instance.StartGame();
        GameManager.Instance.StopGame();
        UIManager.Instance.PopupController.TriggerPopupByType(PopupType.Revive);
    }

    private static IEnumerator<Wait> FinishRun(State state)
    {
        GameManager.Instance.StartGame();
        yield return Wait.Seconds(0.5f);
        Earn(CurrencyType.Coin, 1284);
        Earn(CurrencyType.Diamond, 6);
        yield return Wait.Seconds(1.5f);
        GameManager.Instance.StopGame();
        UIManager.Instance.ChangeState(state);
    }

    private static void Earn(CurrencyType currency, float amount) => RunRewards.Grant(
        currency, amount, GameManager.Instance.PlayerManager!.WorldPosition + new Vector3(0, 2, 4), CurrencyParticleType.WorldPositionMultiple3D);
}
