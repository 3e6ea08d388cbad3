using Engine;

namespace Game;

/// <summary>Asks for a rating when the player reaches one certain level: with the store's own question, or else with its page.</summary>
public sealed class AppRatingManager : Singleton<AppRatingManager>
{
    private const int ReviewGlobalLevelIndex = 15;

    private Routine _coroutine;
    private bool _isReviewPrepared, _wasPageOpened;

    public IStoreReview ReviewManager { get; set; } = new NoStoreReview();

    private static int GlobalLevelIndex => DataManager.Instance.GetSaveableData<LevelData>().globalLevelIndex;

    public void Init()
    {
        if (GlobalLevelIndex < ReviewGlobalLevelIndex)
        {
            _coroutine = RunWhileAlive(InitReview(force: false));
        }
    }

    /// <summary>True when the player is asked.</summary>
    public bool TryTriggerRateUs()
    {
        if (GlobalLevelIndex != ReviewGlobalLevelIndex)
        {
            return false;
        }

        RunWhileAlive(LaunchReview());
        VaskLogger.Log("Trigger rate us review", LogCategoryType.UI);
        return true;
    }

    /// <summary>Open the game's page in the store, if it has one.</summary>
    public void DirectlyOpen()
    {
        if (ServiceSettings.Current.StorePage is { Length: > 0 } page)
        {
            Desktop.Open(page);
        }
    }

    /// <param name="force">The player waits for it: if it can't be had, the page has to do.</param>
    private IEnumerator<Wait> InitReview(bool force)
    {
        VaskLogger.Log("Review Manager requested...", LogCategoryType.App);
        _isReviewPrepared = true;
        yield return Attempt(ReviewManager.Prepare);
        VaskLogger.Log($"Review Manager request flow completed, is successful:: {_isReviewPrepared}", LogCategoryType.App);
        if (force && !_isReviewPrepared)
        {
            OpenPageOnce();
        }
    }

    private IEnumerator<Wait> LaunchReview()
    {
        if (!_isReviewPrepared || !_coroutine.IsDone)
        {
            _coroutine.Stop();
            yield return Wait.For(InitReview(force: true));
            if (!_isReviewPrepared)
            {
                yield break;
            }
        }

        yield return Attempt(ReviewManager.Launch);
        if (!_isReviewPrepared)
        {
            OpenPageOnce();
        }

        _isReviewPrepared = false;
    }

    private Wait Attempt(Func<IEnumerator<Wait>> steps) => Wait.For(Steps(steps), onError: _ => _isReviewPrepared = false);

    /// <summary>So that also what fails at its call fails as a step.</summary>
    private static IEnumerator<Wait> Steps(Func<IEnumerator<Wait>> steps)
    {
        yield return Wait.For(steps());
    }

    /// <summary>The menu is entered often, and no store holds back its page.</summary>
    private void OpenPageOnce()
    {
        if (!_wasPageOpened)
        {
            _wasPageOpened = true;
            DirectlyOpen();
        }
    }
}
