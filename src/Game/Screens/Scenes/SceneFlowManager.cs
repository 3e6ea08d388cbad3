using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Screens;

/// <summary>Performs all scene changes. The side modes declare their own entries as extension methods.</summary>
public sealed class SceneFlowManager : Singleton<SceneFlowManager>
{
    private bool _isLoadProcessing;

    public SceneFlowState CurrentSceneFlow { get; private set; }

    public void EnterMainGameFlow() => Enter(new GameScene(), SceneFlowState.MainGame);

    /// <summary>
    /// The UI state and <see cref="CurrentSceneFlow"/> change even if the load is ignored because another is in progress.
    /// </summary>
    public void Enter(Scene scene, SceneFlowState flow)
    {
        UIManager.Instance.EnterLoadingState();
        LoadScene(scene);
        CurrentSceneFlow = flow;
    }

    /// <summary>Replaces the current scene. Ignored while another load is in progress.</summary>
    public void LoadScene(Scene scene)
    {
        if (!_isLoadProcessing)
        {
            RunWhileAlive(LoadingPanel.Instance.RunOrShowFailure(Load(scene)));
        }
    }

    /// <summary>Leaves the loading panel visible; the level manager hides it once the first level is built.</summary>
    private IEnumerator<Wait> Load(Scene scene)
    {
        _isLoadProcessing = true;
        LoadingPanel.Instance.ShowLoadingPanel();
        try
        {
            yield return Wait.For(Scenes.Load(scene));
        }
        finally
        {
            _isLoadProcessing = false;
        }
    }
}
