/*
 * Runs level changes in a fully started game and checks what they leave behind. Most tests build a
 * RunGame, ask LevelManager or SceneFlowManager for another level or mode, step the host until
 * loading is over, and then look at memory, listeners, logged lines or the loading panel. Broken
 * content comes from BrokenContent, which mirrors the content folder with one file changed. It is
 * declared before the game or host that reads it, because using variables are disposed in reverse
 * order and the folder has to outlive its reader.
 */
using System.Runtime.CompilerServices;
using Engine;

namespace Game.Tests;

public sealed class LevelLoadTests
{
    [Fact]
    public void NoObjectOfAnOldLevelSurvives()
    {
        using var game = new RunGame();
        // Weak references do not keep their targets alive, so the list itself cannot spoil the
        // count.
        var levels = new List<WeakReference>();
        for (int i = 0; i < 6; i++)
        {
            // Even rounds go to era 1 and odd ones to era 6, so each load changes the era or
            // leaves a level just loaded from another one.
            PlayAndLeave(game, levels, nextEra: i % 2 == 0 ? 1 : 6);
        }

        game.Run(0.5f);
        // What an object with a finalizer refers to stays in memory until that finalizer has run,
        // hence the wait and the second collection.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.Equal(0, levels.Count(level => level.IsAlive));
    }

    [Fact]
    public void ATripToASideModeLeavesNoListenerBehind()
    {
        using var game = new RunGame();
        SceneFlowManager.Instance.EnterBattleGameFlow();
        // The menu condition below already held when RunGame was built, so the battle has to be
        // seen first or the second wait could end before the trip began.
        game.Host.RunUntil(() => Scenes.Find<BattleLevelManager>() != null);
        game.Host.RunUntil(() => Scenes.Find<GameManager>() != null && UIManager.Instance.CurrentState == State.Menu);
        Assert.Single(EventChannels.GlobalBulletDamage.OnValueChanged!.GetInvocationList());
    }

    [Fact]
    public void ASecondRequestDuringALoadBuildsNoSecondLevel()
    {
        using var game = new RunGame();
        int built = 0;
        // Subscribed after the game is up, so that the load done by RunGame itself is not counted.
        LevelManager.OnLevelConstructed += () => built++;
        LevelManager.Instance.LoadNextLevel();
        // No frame is stepped between the two requests, so the second meets the first one still
        // unfinished.
        LevelManager.Instance.LoadNextLevel();
        game.Run(1);
        Assert.Equal((1, false), (built, LoadingPanel.Instance.IsShown));
    }

    /// <summary>
    /// A null text leaves the file out, and any other text replaces its content. The last value is
    /// what a logged line must contain, which for a readable file with a null member is the
    /// member's name.
    /// </summary>
    [Theory]
    [InlineData("Levels/Era_0/Level-2.json", "{ \"RoadData\": ", "Era_0/Level-2.json")]
    [InlineData("Levels/Era_0/Level-2.json", null, "Era_0/Level-2.json")]
    [InlineData("Levels/Era_0/Level-2.json", "{\"RoadData\":null}", "RoadData")]
    [InlineData("models/time_machine_1.glb", null, "models/time_machine_1.glb")]
    [InlineData("models/gate_good.glb", "glTF", "models/gate_good.glb")]
    [InlineData("models/prehistoric_scenery_1.glb", null, "models/prehistoric_scenery_1.glb")]
    [InlineData("models/prehistoric_enemy_1.glb", null, "models/prehistoric_enemy_1.glb")]
    public void WhatIsBrokenIsNamedAndTheGameGoesOn(string file, string? text, string named)
    {
        using var content = new BrokenContent(file, text);
        using var game = new RunGame(level: 4, content: content.Folder);
        LevelManager.Instance.LoadLevelDebugger(2, 1, 1);
        game.Host.RunUntil(() => !LevelManager.Instance.IsLoading);
        game.Run(0.2f);
        Assert.Contains(game.Lines, line => line.Contains(named));
        // The panel has to be gone without a failure on it, and the run below must still be going
        // after three seconds.
        Assert.Equal((false, null), (LoadingPanel.Instance.IsShown, LoadingPanel.Instance.Failure));
        game.Start();
        game.Run(3);
        Assert.True(GameManager.Instance.IsRunning);
    }

    [Fact]
    public void WithoutAnyWarriorsThePlayerIsToldWhy()
    {
        using var content = new BrokenContent("models/prehistoric_1.glb", null);
        // The host is built directly because RunGame would wait for the menu, while this start has
        // to end in a dialog.
        using var host = new Host(new HostOptions { Content = content.Folder, Game = typeof(GameProgram).Assembly });
        host.Failed = static _ => { };
        GameProgram.Start(host);
        host.RunUntil(() => Scenes.Find<AppInfoDialog>() != null, atMost: 5);
        Assert.Contains("models/prehistoric_1.glb", Scenes.Find<AppInfoDialog>()!.Message);
    }

    /// <summary>A method of its own, so that no local keeps the level.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void PlayAndLeave(RunGame game, List<WeakReference> levels, int nextEra)
    {
        levels.Add(new WeakReference(game.Level));
        levels.Add(new WeakReference(game.Player));
        levels.Add(new WeakReference(game.Crowd.Warriors[0]));
        game.Place<Enemy>(new EnemySpawnData { EnemyLevel = 1 });
        game.Start();
        game.Run(1);
        LevelManager.Instance.LoadLevelDebugger(2, nextEra, 1);
        game.Host.RunUntil(() => !LevelManager.Instance.IsLoading);
    }

    /// <summary>A copy of the content by links, with one file missing or written anew.</summary>
    private sealed class BrokenContent : IDisposable
    {
        public BrokenContent(string file, string? text)
        {
            foreach (string original in Directory.EnumerateFiles(DataRun.ContentFolder, "*", SearchOption.AllDirectories))
            {
                // Test data names files with forward slashes, so the separators are unified before
                // comparing. The name must match exactly, or every file is linked and nothing is
                // broken.
                string name = Path.GetRelativePath(DataRun.ContentFolder, original).Replace('\\', '/');
                string copy = Path.Combine(Folder, name);
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                if (name != file)
                {
                    File.CreateSymbolicLink(copy, original);
                }
                else if (text != null)
                {
                    File.WriteAllText(copy, text);
                }
            }
        }

        public string Folder { get; } = Directory.CreateTempSubdirectory("vask").FullName;

        /// <summary>
        /// Deletes the links and the rewritten file; the content that the links point to stays.
        /// </summary>
        public void Dispose() => Directory.Delete(Folder, recursive: true);
    }
}
