using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using Engine;
using Game.App;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Ui;
using Microsoft.Extensions.Time.Testing;

namespace Game.Tests;

/// <summary>The game without a window, with in-memory storage and a fake clock. Each thread can have one.</summary>
/// <example><code>
/// using var game = TestGame.Start(era: 2, save: data => data.PlayerData.money = 50, remote: new() { ["max_energy"] = "20" });
/// game.Tap("Range");
/// game.AdvanceClock(TimeSpan.FromDays(1));
/// game.Restart();
/// Assert.Equal(2, game.PlayerData.rangeLevel);
/// </code></example>
internal sealed partial class TestGame : IDisposable
{
    /// <summary>The clock's initial value. The time zone is UTC.</summary>
    public static readonly DateTimeOffset StartTime = new(2026, 3, 10, 12, 0, 0, TimeSpan.Zero);

    /// <summary>Long enough for the time service, which ticks once a second, to notify its listeners.</summary>
    private const float ClockTickSeconds = 1.1f;

    private readonly HostOptions _options;
    private readonly bool _logsDebugLines;
    private readonly DeviceClock _deviceClock;
    private KillableStore _hostStore;
    private bool _isBooted, _showsOfferPopups;

    private TestGame(HostOptions options, FakeTimeProvider? clock, bool logsDebugLines = true)
    {
        _logsDebugLines = logsDebugLines;
        Clock = clock ?? new FakeTimeProvider(StartTime);
        _deviceClock = new DeviceClock(Clock);
        _options = options with { Clock = _deviceClock };
        CreateHost();
    }

    public static string ContentFolder { get; } = new HostOptions().ContentFolder;

    /// <summary>Replaced by every restart.</summary>
    public Host Host { get; private set; }

    /// <summary>The source of all dates. Frames do not advance it; see <see cref="AdvanceClock"/>.</summary>
    public FakeTimeProvider Clock { get; }

    /// <summary>How wrong the date of the player's device is. Changing it corrects the device's clock, while no time passes.</summary>
    public TimeSpan ClockError
    {
        get => _deviceClock.Error;
        set => _deviceClock.Error = value;
    }

    /// <summary>Everything logged since the last start or restart.</summary>
    public List<string> LogLines { get; } = [];

    /// <summary>The live save data, including unsaved changes. Replaced by every restart.</summary>
    public VaskDB Data => DataManager.Instance.VaskDB;

    public PlayerData PlayerData => Data.PlayerData;

    public LevelData LevelData => Data.LevelData;

    /// <summary>Boots the whole game and waits for the home screen.</summary>
    /// <param name="level">One-based, like era and timeline. Defaults to 2 because the very first level is a tutorial without menus.</param>
    /// <param name="save">Edits the saved game before the boot.</param>
    /// <param name="remote">Remote config values by key.</param>
    /// <param name="content">A content folder to use instead of the shipped one.</param>
    /// <param name="tutorial">The feature tutorial to leave open. All others count as done, except in a new game without <paramref name="save"/>.</param>
    /// <param name="logsDebugLines">False to log only errors, as a release build does.</param>
    /// <param name="offerPopups">True to let offers open their popups on entering the menu.</param>
    /// <param name="isPlayedByHand">True to ignore taps on what has just appeared or moved, as the real game does.</param>
    public static TestGame Start(
        int level = 2,
        int era = 1,
        int timeline = 1,
        Action<VaskDB>? save = null,
        Dictionary<string, string>? remote = null,
        FakeTimeProvider? clock = null,
        IStore? store = null,
        HttpMessageHandler? web = null,
        string? content = null,
        int seed = 1,
        TutorialType tutorial = TutorialType.None,
        bool offerPopups = false,
        bool logsDebugLines = true,
        bool isPlayedByHand = false)
    {
        var options = new HostOptions
        {
            Seed = seed,
            Store = store ?? new MemoryStore(),
            HttpHandler = web,
            ContentFolder = content ?? ContentFolder,
            ReactionSeconds = isPlayedByHand ? Modal.AppearSeconds : 0,
        };
        return new TestGame(options, clock, logsDebugLines).Prepare(game =>
        {
            game._showsOfferPopups = offerPopups;
            if (remote != null)
            {
                game.SetRemote(remote);
            }

            if (save != null || (level, era, timeline) != (1, 1, 1))
            {
                game.BootFrom(data =>
                {
                    data.LevelData.CurrentLevelIndex = level - 1;
                    data.LevelData.globalLevelIndex = level;
                    data.LevelData.eraIndex = era - 1;
                    data.LevelData.timelineIndex = timeline - 1;
                    data.PlayerData.TutorialData.SetAllDone(except: tutorial);
                    save?.Invoke(data);
                });
            }
            else
            {
                game.Boot();
            }
        });
    }

    /// <summary>A scene with only the managers, for tests that initialize just those they need. Much faster than <see cref="Start"/>.</summary>
    public static TestGame WithoutBoot(IStore? store = null, FakeTimeProvider? clock = null, HttpMessageHandler? web = null) =>
        new TestGame(new HostOptions { Store = store ?? new MemoryStore(), HttpHandler = web }, clock).Prepare(static _ => AddManagers());

    /// <summary>Adds the managers without initializing them. Loading the boot scene replaces them.</summary>
    public static void AddManagers() => Scenes.Add(new SceneObject { Name = "Managers", Components = [new UIManager(), .. BootInitializer.CreateManagers()] });

    /// <summary>Runs frames for the given time. Dates stay as they are.</summary>
    public void Wait(float seconds) => Host.Run(seconds);

    public void Wait(float seconds, float framesPerSecond)
    {
        for (int i = 0; i < seconds * framesPerSecond; i++)
        {
            Host.Step(1 / framesPerSecond);
        }
    }

    /// <exception cref="TimeoutException">The condition was still false after the timeout, in simulated seconds.</exception>
    public void WaitUntil(Func<bool> condition, float timeout = 60) => Host.RunUntil(condition, timeout);

    /// <summary>Waits until the main scene has loaded its level and the UI is in the given state.</summary>
    public void WaitFor(State state) =>
        WaitUntil(() => Scenes.Find<GameManager>() != null && UIManager.Instance.CurrentState == state && !LevelManager.Instance.IsLoading);

    /// <summary>Moves game UTC, device UTC and local time together (backwards if negative), then runs frames until timers have seen the change.</summary>
    public void AdvanceClock(TimeSpan time)
    {
        Clock.AdjustTime(Clock.GetUtcNow() + time);
        Wait(ClockTickSeconds);
    }

    /// <summary>Closes the game as a player would, which saves it, and starts it again.</summary>
    /// <param name="closedFor">Time that passes while the game is closed.</param>
    public void Restart(TimeSpan closedFor = default)
    {
        Desktop.ChangeFocus(false);
        GameProgram.Stop(Host);
        Relaunch(closedFor);
    }

    /// <summary>Ends the game without saving and starts it again: only what was already saved survives.</summary>
    /// <param name="closedFor">Time that passes while the game is closed.</param>
    public void RestartAfterKill(TimeSpan closedFor = default)
    {
        _hostStore.Kill();
        Relaunch(closedFor);
    }

    /// <summary>Replaces the remote config values. The game reads them on its next restart.</summary>
    public void SetRemote(Dictionary<string, string> values) => _options.Store.Write(
        LocalPublisherBackend.RemoteConfigFile, JsonSerializer.Serialize(new { tag = "test", data = new { keys = values.Keys, values = values.Values } }));

    public void SetBalance(CurrencyType currency, float amount) =>
        CurrencyManager.Instance.SetCurrency(new CurrencyOperationData(currency, amount, GameMode.Any, CurrencyActionSource.None));

    public float Balance(CurrencyType currency) => CurrencyManager.Instance.GetCurrencyAmount(currency);

    /// <summary>Jumps to another level and waits for the home screen. All numbers are one-based.</summary>
    public void GoTo(int level, int era, int timeline = 1)
    {
        LevelManager.Instance.LoadLevelDebugger(level, era, timeline);
        Host.Step();
        WaitFor(State.Menu);
    }

    public void Dispose()
    {
        try
        {
            Host.Dispose();
        }
        finally
        {
            Log.Sink = null;
        }
    }

    /// <summary>Disposes the game if the setup throws: a leaked host would fail every later test.</summary>
    private TestGame Prepare(Action<TestGame> setup)
    {
        try
        {
            setup(this);
            return this;
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    [MemberNotNull(nameof(Host), nameof(_hostStore))]
    private void CreateHost()
    {
        LogLines.Clear();
        Log.Sink = line => LogLines.Add(line.Text); // before the host, whose constructor already logs corrupt preferences
        _hostStore = new KillableStore(_options.Store);
        Host = new Host(_options with { Store = _hostStore });
        VaskLogger.IsDebugBuild = _logsDebugLines;
        NetworkReachability.ReachabilityOverride = static () => true;
        ConfigurationManager.RegisterSettings();
    }

    /// <summary>Boots with a saved game, which the action edits first.</summary>
    private void BootFrom(Action<VaskDB> edit)
    {
        AddManagers();
        edit(LoadSave());
        DataManager.Instance.Save();
        _isBooted = true;
        RestartAfterKill();
    }

    private void Boot()
    {
        _isBooted = true;
        GameProgram.Start(Host);
        WaitUntil(static () => Scenes.Find<UIManager>() != null);
        UIManager.Instance.PopupController.ShowsOffers = _showsOfferPopups;
        WaitFor(State.Menu);
    }

    private void Relaunch(TimeSpan closedFor)
    {
        Host.Dispose();
        Clock.AdjustTime(Clock.GetUtcNow() + closedFor);
        CreateHost();
        if (_isBooted)
        {
            Boot();
        }
        else
        {
            AddManagers();
        }
    }
}
