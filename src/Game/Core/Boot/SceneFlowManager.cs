using Engine;

namespace Game;

/// <summary>The only one who changes scenes.</summary>
public sealed class SceneFlowManager : Singleton<SceneFlowManager>
{
    public const string GAME_SCENE = "GameScene";
    public const string BATTLE_SCENE = "BattleScene";
    public const string DUNGEON_SCENE = "DungeonScene";
    public const string TOWER_SCENE = "TowerScene";

    private static readonly Dictionary<string, Func<Scene>> _scenes = new()
    {
        [GAME_SCENE] = static () => new GameScene(),
        [BATTLE_SCENE] = static () => new BattleScene(),
        [DUNGEON_SCENE] = static () => new DungeonScene(),
        [TOWER_SCENE] = static () => new TowerScene(),
    };

    private bool _isLoadProcessing;

    /// <summary>A load begins; the old scene still lives.</summary>
    public static Action? OnSceneLoadStarted { get; set; }

    /// <summary>The new scene stands.</summary>
    public static Action? OnSceneLoaded { get; set; }

    public SceneFlowState CurrentSceneFlow { get; private set; }

    public void EnterMainGameFlow() => Enter(LoadGameScene, SceneFlowState.MainGame);

    public void EnterBattleGameFlow() => Enter(LoadBattleScene, SceneFlowState.Battle);

    public void EnterDungeonGameFlow() => Enter(LoadDungeonScene, SceneFlowState.Dungeon);

    public void EnterTowerGameFlow() => Enter(LoadTowerScene, SceneFlowState.Tower);

    public void LoadGameScene() => LoadScene(GAME_SCENE);

    public void LoadBattleScene() => LoadScene(BATTLE_SCENE);

    public void LoadDungeonScene() => LoadScene(DUNGEON_SCENE);

    public void LoadTowerScene() => LoadScene(TOWER_SCENE);

    /// <summary>Replace the scene. During a load this does nothing.</summary>
    public void LoadScene(string sceneName)
    {
        if (!_isLoadProcessing)
        {
            OnSceneLoadStarted?.Invoke();
            RunWhileAlive(LoadingPanel.Instance.Guard(Load(_scenes[sceneName]())));
        }
    }

    /// <summary>During a load only the scene stays as it is: screens and state follow the wish.</summary>
    private void Enter(Action load, SceneFlowState flow)
    {
        UIManager.Instance.EnterLoadingState();
        load();
        CurrentSceneFlow = flow;
    }

    /// <summary>The loading panel stays: whoever builds the first level hides it.</summary>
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

        OnSceneLoaded?.Invoke();
    }
}
