using Engine;
using Game.Core;
using Game.Data;

namespace Game.Integration;

/// <summary>Asks for a rating at one specific level, using the store's in-app review or else its web page.</summary>
public sealed class AppRatingManager : Singleton<AppRatingManager>
{
    private const int ReviewGlobalLevelIndex = 15;

    private Coroutine _coroutine;
    private bool _isReviewPrepared, _wasPageOpened;

    public IStoreReview ReviewManager { get; set; } = new NoStoreReview();

    private static int GlobalLevelIndex => LevelData.Current.globalLevelIndex;

    public void Init()
    {
        if (GlobalLevelIndex < ReviewGlobalLevelIndex && ReviewManager is not NoStoreReview) // an exception would take 10 ms of the start
        {
            _coroutine = RunWhileAlive(InitReview(force: false));
        }
    }

    /// <summary>Returns true if the rating flow was started.</summary>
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

    /// <summary>Opens the game's store page, if one is configured.</summary>
    public void DirectlyOpen()
    {
        if (ServiceSettings.Current.StorePage is { Length: > 0 } page)
        {
            Desktop.OpenUrl(page);
        }
    }

    /// <param name="force">True to open the store page if the in-app review is unavailable.</param>
    private IEnumerator<Wait> InitReview(bool force)
    {
        VaskLogger.Log("Review Manager requested...", LogCategoryType.App);
        _isReviewPrepared = true;
        yield return RunReviewStep(ReviewManager.Prepare);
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

        yield return RunReviewStep(ReviewManager.Launch);
        if (!_isReviewPrepared)
        {
            OpenPageOnce();
        }

        _isReviewPrepared = false;
    }

    private Wait RunReviewStep(Func<IEnumerator<Wait>> steps) => Wait.For(InvokeDeferred(steps), onError: _ => _isReviewPrepared = false);

    /// <summary>Makes the call inside a coroutine, so that a synchronous exception also reaches the error handler.</summary>
    private static IEnumerator<Wait> InvokeDeferred(Func<IEnumerator<Wait>> steps)
    {
        yield return Wait.For(steps());
    }

    /// <summary>Opens the page at most once per session; the trigger fires on every visit to the menu.</summary>
    private void OpenPageOnce()
    {
        if (!_wasPageOpened)
        {
            _wasPageOpened = true;
            DirectlyOpen();
        }
    }
}
