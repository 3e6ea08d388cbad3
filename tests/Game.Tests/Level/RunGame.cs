/*
 * Brings the whole game up for a test and takes it down again. The constructor starts the host,
 * waits for the menu, loads the wanted level if it is not the very first, and clears the road.
 * Tests then add objects with Place, begin with Start and let time pass with Run. The properties
 * look up the game's singletons on each access, so they follow a change of level. Since those and
 * the log are shared by the process, a game must be disposed before the next one starts.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>The whole game with an empty road that waits for the tap. Tests put on it what they need.</summary>
internal sealed class RunGame : IDisposable
{
    /// <param name="level">Its number in the era. The very first level of the game has rules of its own.</param>
    public RunGame(int level = 2, int era = 1, bool isHard = false, bool clearsRoad = true, string? content = null)
    {
        // Set before the host exists, so that messages from the start are caught too.
        Log.Written = Lines.Add;
        Host = new Host(new HostOptions
        {
            Content = content ?? DataRun.ContentFolder, Clock = new SteppedClock(DataRun.Start), Game = typeof(GameProgram).Assembly,
        });
        // A constructor that throws hands out no object, so the caller's using could not clean up.
        try
        {
            Build(level, era, isHard, clearsRoad);
        }
        catch
        {
            Dispose(); // or no later test could start a host
            throw;
        }
    }

    public Host Host { get; }

    public List<string> Lines { get; } = [];

    public Level Level => LevelManager.Instance.CurrentLevel!;

    public PlayerManager Player => Level.Player;

    public CrowdController Crowd => Player.GetCrowdController();

    public PlayerRunnerController Runner => Player.GetPlayerRunnerController();

    public LevelData Progress => DataManager.Instance.GetSaveableData<LevelData>();

    public PlayerData Saved => DataManager.Instance.GetSaveableData<PlayerData>();

    /// <summary>
    /// Overwrites the record's position and scale, so a place set in the record itself is lost; use
    /// x and z.
    /// </summary>
    public T Place<T>(SpawnData record, float x = 0, float z = 20)
        where T : Spawnable, new()
    {
        (record.position, record.scale) = (new Vector3(x, 0, z), Vector3.One);
        var thing = Level.Add(new T());
        thing.Setup(record);
        // A time machine needs its era and data before Init, and here nobody else hands them over.
        if (thing is TimeMachine machine)
        {
            var era = GameplayRuntimeConfig.Instance.CurrentEra;
            (machine.Era, machine.TimeMachineData) = (era, era.GetTimeMachineData());
        }

        thing.Init();
        return thing;
    }

    /// <summary>Tap to start.</summary>
    public void Start() => GameManager.Instance.StartGame();

    /// <summary>Stand where he is, and go on shooting.</summary>
    public void Halt() => Runner.PlayerVerticalSpeed = 0;

    public void Run(float seconds, float framesPerSecond = 60)
    {
        // A part of a frame counts as a whole one: 0.01 seconds at 60 frames is 0.6 and still
        // makes one step.
        for (int i = 0; i < seconds * framesPerSecond; i++)
        {
            Host.Step(1 / framesPerSecond);
        }
    }

    public void Dispose()
    {
        Host.Dispose();
        Log.Written = null;
    }

    private void Build(int level, int era, bool isHard, bool clearsRoad)
    {
        GameProgram.Start(Host);
        Host.RunUntil(IsInMenu);
        if (isHard)
        {
            // Eras are numbered from 1 but indexed from 0. The difficulty is replaced before the
            // load below, so that the level is built with it.
            GameContent.Current.Timelines.GetTimelineByIndex(0).GetEra(era - 1).EraDifficulty = new EraDifficultyConfig(
                EraDifficultyType.Hard, isLastWarriorInvincible: true, CurrencyType.Diamond, new HardLevelGoalController(),
                new HexagonLevelEndController(), new HardTimelineElementTweenController(), new HardLevelSpawnableOverrider());
        }

        if (level > 1 || era > 1)
        {
            LevelManager.Instance.LoadLevelDebugger(level, era, 1);
            Host.RunUntil(() => !LevelManager.Instance.IsLoading);
        }

        // Copied to a list first, because destroying a child changes the collection that is being
        // read.
        foreach (var thing in clearsRoad ? Level.Children.OfType<Spawnable>().ToList() : [])
        {
            thing.DestroyNow();
        }
    }

    private static bool IsInMenu() => Scenes.Find<GameManager>() != null && UIManager.Instance.CurrentState == State.Menu;
}
