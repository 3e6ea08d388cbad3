/*
 * Shows that two flow requests made before a frame has run end in one scene load, with the later
 * request deciding the flow. The manager is kept across scenes because it must outlive the load it
 * starts.
 */
using Engine;
using Game.Core;
using Game.Modes.Screens;
using Game.Screens;
using Game.Ui;

namespace Game.Tests.Core;

public sealed class SceneFlowTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());

    public SceneFlowTests()
    {
        TestGame.AddManagers();
        SceneFlowManager.Instance.Object.KeepAcrossScenes = true;
        EventBusManager.Instance.Init();
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void TwoRequestsInOneFrameLoadOneScene()
    {
        int started = 0, loaded = 0, menus = 0;
        Scenes.LoadStarted += () => started++;
        Scenes.Loaded += () => loaded++;
        UIManager.Instance.OnStateChanged += () => menus++;

        SceneFlowManager.Instance.EnterMainGameFlow();
        SceneFlowManager.Instance.EnterTowerGameFlow();
        Assert.True(LoadingPanel.Instance.IsShown);
        _host.RunUntil(() => loaded > 0);

        // One load started and one finished, but the UI state changed twice.
        Assert.Equal((1, 1, 2), (started, loaded, menus));
        Assert.NotNull(Scenes.Find<MainGameInitializer>());
        Assert.Equal(SceneFlowState.Tower, SceneFlowManager.Instance.CurrentSceneFlow);
    }
}
