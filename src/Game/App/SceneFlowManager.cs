using Engine;
using Game.Core;
using Game.Modes.Screens;
using Game.Ui;

namespace Game.App;

/// <summary>Performs all scene changes.</summary>
public sealed class SceneFlowManager : Singleton<SceneFlowManager>
{
    public const string GAME_SCENE = "GameScene";
    public const string BATTLE_SCENE = "BattleScene";
    public const string DUNGEON_SCENE = "DungeonScene";
    public const string TOWER_SCENE = "TowerScene";

    private static readonly HostEvent<Action> _sceneLoadStarted = new();
    private static readonly HostEvent<Action> _sceneLoaded = new();

    private static readonly Dictionary<string, Func<Scene>> _scenes = new()
    {
        [GAME_SCENE] = static () => new GameScene(),
        [BATTLE_SCENE] = static () => new BattleScene(),
        [DUNGEON_SCENE] = static () => new DungeonScene(),
        [TOWER_SCENE] = static () => new TowerScene(),
    };

    private bool _isLoadProcessing;

    /// <summary>Raised before the old scene is unloaded.</summary>
    public static event Action OnSceneLoadStarted { add => _sceneLoadStarted.Add(value); remove => _sceneLoadStarted.Remove(value); }

    /// <summary>Raised after the new scene is built.</summary>
    public static event Action OnSceneLoaded { add => _sceneLoaded.Add(value); remove => _sceneLoaded.Remove(value); }

    public SceneFlowState CurrentSceneFlow { get; private set; }

    public void EnterMainGameFlow() => Enter(LoadGameScene, SceneFlowState.MainGame);

    public void EnterBattleGameFlow() => Enter(LoadBattleScene, SceneFlowState.Battle);

    public void EnterDungeonGameFlow() => Enter(LoadDungeonScene, SceneFlowState.Dungeon);

    public void EnterTowerGameFlow() => Enter(LoadTowerScene, SceneFlowState.Tower);

    public void LoadGameScene() => LoadScene(GAME_SCENE);

    public void LoadBattleScene() => LoadScene(BATTLE_SCENE);

    public void LoadDungeonScene() => LoadScene(DUNGEON_SCENE);

    public void LoadTowerScene() => LoadScene(TOWER_SCENE);

    /// <summary>Replaces the current scene. Ignored while another load is in progress.</summary>
    public void LoadScene(string sceneName)
    {
        if (!_isLoadProcessing)
        {
            _sceneLoadStarted.Listeners?.Invoke();
            RunWhileAlive(LoadingPanel.Instance.RunOrShowFailure(Load(_scenes[sceneName]())));
        }
    }

    /// <summary>
    /// The UI state and <see cref="CurrentSceneFlow"/> change even if the load is ignored because another is in progress.
    /// </summary>
    private void Enter(Action load, SceneFlowState flow)
    {
        UIManager.Instance.EnterLoadingState();
        load();
        CurrentSceneFlow = flow;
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

        _sceneLoaded.Listeners?.Invoke();
    }
}
