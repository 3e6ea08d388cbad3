using Engine;

namespace Game;

/// <summary>Loads the levels of the main game.</summary>
public sealed class LevelManager : Singleton<LevelManager>
{
    /// <summary>A level stands, still behind the loading panel.</summary>
    public static Action? OnLevelConstructed { get; set; }

    public void Init() { }

    public void LoadNextLevel() => Run(LoadLevel());

    private static IEnumerator<Wait> LoadLevel()
    {
        LoadingPanel.Instance.ShowLoadingPanel();
        ObjectPoolManager.Instance.CleanPooledObjects();
        yield return Wait.Frame;
        UIManager.Instance.EnterMenuState();
        OnLevelConstructed?.Invoke();
        LoadingPanel.Instance.HideLoadingPanel();
    }
}
