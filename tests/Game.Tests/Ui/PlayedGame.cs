using Engine;

namespace Game.Tests;

/// <summary>The whole game without a window, waiting in its menu after the first level, which only teaches.</summary>
internal sealed class PlayedGame : IDisposable
{
    public PlayedGame(bool staysInTutorial = false)
    {
        Host = new Host(new HostOptions { Seed = 1, Game = typeof(BootScene).Assembly });
        GameProgram.Start(Host);
        WaitFor(State.Menu);
        if (!staysInTutorial)
        {
            GoTo(level: 1, era: 0);
        }
    }

    public Host Host { get; }

    public static LevelData Progress => DataManager.Instance.GetSaveableData<LevelData>();

    public static PlayerData Player => DataManager.Instance.GetSaveableData<PlayerData>();

    public void WaitFor(State state) =>
        Host.RunUntil(() => Scenes.Find<GameManager>() != null && UIManager.Instance.CurrentState == state && !LevelManager.Instance.IsLoading);

    public static void Give(CurrencyType currency, float amount) =>
        CurrencyManager.Instance.SetCurrency(new CurrencyOperationData(currency, amount, GameMode.Any, CurrencyActionSource.None));

    /// <summary>Another point of the game; both count from 0.</summary>
    public void GoTo(int level, int era)
    {
        LevelManager.Instance.LoadLevelDebugger(level + 1, era + 1, 1);
        Host.Step();
        WaitFor(State.Menu);
    }

    public void Dispose() => Host.Dispose();
}
