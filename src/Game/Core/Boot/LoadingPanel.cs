using System.Runtime.ExceptionServices;
using Engine;

namespace Game;

/// <summary>Covers everything and takes all touches while the game or a level is being built.</summary>
public sealed class LoadingPanel : Singleton<LoadingPanel>
{
    private LoadingView? _view;

    public bool IsShown { get; private set; }

    /// <summary>Why the game can't go on, once that has happened.</summary>
    public Exception? Failure { get; private set; }

    public void ShowLoadingPanel()
    {
        IsShown = true;
        _view ??= Object.Add(new LoadingView());
        _view.Show();
    }

    public void HideLoadingPanel()
    {
        IsShown = false;
        _view?.Hide();
    }

    /// <summary>Run steps that the game can't do without. If they fail, the player is told instead of waiting for ever.</summary>
    public IEnumerator<Wait> Guard(IEnumerator<Wait> steps)
    {
        Exception? problem = null;
        yield return Wait.For(steps, onError: error => problem = error);
        if (problem != null)
        {
            ShowFailure(problem);
            ExceptionDispatchInfo.Throw(problem); // the log and the tests hear of it
        }
    }

    /// <summary>Tell the player that the game can't go on, and why.</summary>
    public void ShowFailure(Exception problem)
    {
        Failure = problem;
        Log.Write($"The game can't go on: {problem.Message}");
        AppManager.Instance.AppManagerUIController.ShowMessage("SOMETHING BROKE", problem.Message, "QUIT", static _ => Desktop.Quit());
    }
}
