using Engine;
using Game.App;
using Game.Core;
using Game.Levels;
using Game.Screens;
using Game.Ui;

namespace Game.Tests.Core;

public sealed class BootTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());

    public void Dispose() => _host.Dispose();

    [Fact]
    public void BootReachesTheMenu()
    {
        GameProgram.Start(_host);
        _host.RunUntil(() => Scenes.Find<BootInitializer>() != null);
        Assert.Null(Scenes.Find<LevelManager>());
        _host.RunUntil(() => UIManager.Instance.CurrentState == State.Menu, timeout: 5);
        Assert.False(LoadingPanel.Instance.IsShown);
    }

    [Fact]
    public void TheWarmUpRunsWithoutErrors()
    {
        var lines = new List<LogLine>();
        Log.Sink = lines.Add;
        var warmUp = BootWarmUp.Start(TestGame.ContentFolder);
        FakeWeb.StepUntil(_host, () => warmUp.IsCompleted);
        _host.Step(); // passes on the lines of other threads
        Log.Sink = null;
        Assert.Empty(lines);
    }

    [Theory]
    [InlineData(InitializationMode.Battle, SceneFlowState.Battle)]
    [InlineData(InitializationMode.Dungeon, SceneFlowState.Dungeon)]
    public void BootCanStartInASideMode(InitializationMode mode, SceneFlowState flow)
    {
        Scenes.Load(new BootScene(mode));
        _host.RunUntil(() => Scenes.Find<BootInitializer>() != null);
        SceneFlowState? entered = null;
        UIManager.Instance.OnStateChanged += () =>
            entered ??= UIManager.Instance.CurrentState == State.BattleMenu ? SceneFlowManager.Instance.CurrentSceneFlow : null;
        _host.RunUntil(() => entered != null, timeout: 5);
        Assert.Equal(flow, entered);
        Assert.Null(Scenes.Find<LevelManager>());
        _host.RunUntil(() => Game.Modes.ChallengeRun.Current is { IsReady: true }, timeout: 5);
    }

    [Fact]
    public void AManagerExceptionDuringBootShowsAnErrorDialog()
    {
        var errors = new List<Exception>();
        _host.ErrorHandler = errors.Add;
        GameProgram.Start(_host);
        _host.RunUntil(() => Scenes.Find<BootInitializer>() != null);
        ConfigurationManager.Instance.OnRemoteConfigurationCompleted += () => throw new InvalidDataException("damaged");
        _host.RunUntil(() => errors.Count > 0, timeout: 1);

        _host.Run(0.5f);
        var dialog = Scenes.Find<AppInfoDialog>()!;
        Assert.Equal("damaged", dialog.Message);
        Assert.False(_host.QuitRequested);
        _host.Tap(dialog.OkButton);
        Assert.True(_host.QuitRequested);
    }
}
