using Engine;

namespace Game;

/// <summary>Covers everything while the game or a level is being built.</summary>
public sealed class LoadingPanel : Singleton<LoadingPanel>
{
    public bool IsShown { get; private set; }

    /// <summary>Why it can't go on, once that has happened.</summary>
    public Exception? Failure { get; private set; }

    public void ShowLoadingPanel() => IsShown = true;

    public void HideLoadingPanel() => IsShown = false;

    /// <summary>Tell the player that the game can't go on, and why.</summary>
    public void ShowFailure(Exception problem)
    {
        Failure = problem;
        Log.Write($"The game can't go on: {problem}");
    }
}
