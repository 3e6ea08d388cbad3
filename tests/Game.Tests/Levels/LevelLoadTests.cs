using System.Runtime.CompilerServices;
using Engine;
using Game.App;
using Game.Core;
using Game.Levels;
using Game.Modes;
using Game.Modes.Screens;
using Game.Screens;
using Game.Ui;

namespace Game.Tests.Levels;

public sealed class LevelLoadTests
{
    [Fact]
    public void UnloadedLevelsAreGarbageCollected()
    {
        using var game = TestGame.OnEmptyRoad();
        var levels = new List<WeakReference>();
        for (int i = 0; i < 6; i++)
        {
            PlayAndLeave(game, levels, nextEra: i % 2 == 0 ? 1 : 6);
        }

        game.Wait(0.5f);
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.Equal(0, levels.Count(level => level.IsAlive));
    }

    [Fact]
    public void VisitingASideModeLeaksNoListener()
    {
        using var game = TestGame.Start();
        Assert.Equal(Visit(), Visit());

        int Visit()
        {
            SceneFlowManager.Instance.EnterBattleGameFlow();
            game.WaitUntil(() => ChallengeRun.Current is { IsReady: true });
            SceneFlowManager.Instance.EnterMainGameFlow();
            game.WaitUntil(() => Scenes.Find<GameManager>() != null && UIManager.Instance.CurrentState == State.Menu);
            return EventChannels.LevelCompleted.ListenerCount;
        }
    }

    [Fact]
    public void ASecondRequestDuringALoadBuildsNoSecondLevel()
    {
        using var game = TestGame.OnEmptyRoad();
        int built = 0;
        LevelManager.OnLevelConstructed += () => built++;
        LevelManager.Instance.LoadNextLevel();
        LevelManager.Instance.LoadNextLevel();
        game.Wait(1);
        Assert.Equal((1, false), (built, LoadingPanel.Instance.IsShown));
    }

    [Theory]
    [InlineData("Levels/Era_0/Level-2.json", "{ \"RoadData\": ", "Era_0/Level-2.json")]
    [InlineData("Levels/Era_0/Level-2.json", null, "Era_0/Level-2.json")]
    [InlineData("Levels/Era_0/Level-2.json", "{\"RoadData\":null}", "RoadData")]
    [InlineData("models/time_machine_1.glb", null, "models/time_machine_1.glb")]
    [InlineData("models/gate_good.glb", "glTF", "models/gate_good.glb")]
    [InlineData("models/prehistoric_scenery_1.glb", null, "models/prehistoric_scenery_1.glb")]
    [InlineData("models/prehistoric_enemy_1.glb", null, "models/prehistoric_enemy_1.glb")]
    public void ABrokenContentFileIsLoggedAndTheGameContinues(string file, string? text, string named)
    {
        using var content = new ChangedContent(file, text);
        using var game = TestGame.OnEmptyRoad(level: 4, content: content.Folder);
        LevelManager.Instance.LoadLevelDebugger(2, 1, 1);
        game.WaitUntil(() => !LevelManager.Instance.IsLoading);
        game.Wait(0.2f);
        Assert.Contains(game.LogLines, line => line.Contains(named));
        Assert.Equal((false, null), (LoadingPanel.Instance.IsShown, LoadingPanel.Instance.Failure));
        game.StartRun();
        game.Wait(3);
        Assert.True(GameManager.Instance.IsRunning);
    }

    [Fact]
    public void AMissingWarriorModelShowsAnErrorDialog()
    {
        using var content = new ChangedContent("models/prehistoric_1.glb", null);
        using var host = new Host(new HostOptions { ContentFolder = content.Folder });
        host.ErrorHandler = static _ => { };
        GameProgram.Start(host);
        host.RunUntil(() => Scenes.Find<AppInfoDialog>() != null, timeout: 5);
        Assert.Contains("models/prehistoric_1.glb", Scenes.Find<AppInfoDialog>()!.Message);
    }

    /// <summary>Not inlined, so that no local variable keeps the level alive.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void PlayAndLeave(TestGame game, List<WeakReference> levels, int nextEra)
    {
        levels.Add(new WeakReference(game.Level));
        levels.Add(new WeakReference(game.Player));
        levels.Add(new WeakReference(game.Crowd.Warriors[0]));
        game.Spawn<Enemy>(new EnemySpawnData { EnemyLevel = 1 });
        game.StartRun();
        game.Wait(1);
        LevelManager.Instance.LoadLevelDebugger(2, nextEra, 1);
        game.WaitUntil(() => !LevelManager.Instance.IsLoading);
    }
}
