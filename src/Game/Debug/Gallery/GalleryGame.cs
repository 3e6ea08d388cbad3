/*
 * Starts the real game from its boot scene and steers it to the requested state, then calls Then.
 * The first frame hands Open to the host, which steps it through the boot, the player's data, the
 * level and, for states other than the menu, the start of a run. States beyond InGame also pass
 * through EndRun, which earns something, stops the run and switches the screen.
 */
using Engine;

namespace Game;

/// <summary>The real game in one of its states, with a player who has got some way.</summary>
internal sealed class GalleryGame(State state, int era = 1, int level = 6, int timeline = 0) : SceneObject
{
    /// <summary>What happens next.</summary>
    public Action? Then { get; init; }

    protected override void OnFirstFrame() => Host.Current.Run(Open());

    private IEnumerator<Wait> Open()
    {
        yield return Wait.For(Scenes.Load(new BootScene()));
        // The search for GameManager comes first, so IsWaiting touches the singletons only after
        // it is found.
        yield return Wait.Until(static () => Scenes.Find<GameManager>() != null && IsWaiting());
        var player = DataManager.Instance.GetSaveableData<PlayerData>();
        (player.money, player.Diamond, player.TimeMachineXp) = (128, 45, 14);
        (player.fireRateLevel, player.incomeLevel, player.AddPeopleLevel, player.EvolveLevel) = (6, 3, 11, 6);
        // The arguments count from zero and the loader gets them plus one: the defaults of level
        // 6, era 1 and timeline 0 become 7, 2 and 1.
        LevelManager.Instance.LoadLevelDebugger(level + 1, era + 1, timeline + 1);
        // Right after the request the menu may still look idle, so a frame passes before IsWaiting
        // is asked again.
        yield return Wait.Frame;
        yield return Wait.Until(IsWaiting);
        if (state != State.Menu)
        {
            GameManager.Instance.StartGame();
        }

        if (state is not (State.Menu or State.InGame))
        {
            yield return Wait.For(EndRun());
        }

        Then?.Invoke();
    }

    private IEnumerator<Wait> EndRun()
    {
        // The pauses leave time for the run to get going before the earnings, and for their
        // particles to fly before it is stopped.
        yield return Wait.Seconds(0.5f);
        Earn(CurrencyType.Coin, 1284);
        Earn(CurrencyType.Diamond, 6);
        yield return Wait.Seconds(1.5f);
        GameManager.Instance.StopGame();
        UIManager.Instance.ChangeState(state);
    }

    private static bool IsWaiting() => UIManager.Instance.CurrentState == State.Menu && !LevelManager.Instance.IsLoading;

    private static void Earn(CurrencyType currency, float amount) => RunRewards.Earn(
        currency, amount, GameManager.Instance.PlayerManager!.WorldPosition + new System.Numerics.Vector3(0, 2, 4), CurrencyParticleType.WorldPositionMultiple3D);
}
