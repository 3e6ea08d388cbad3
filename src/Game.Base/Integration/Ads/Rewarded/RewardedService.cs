/*
 * Takes a request for a rewarded placement from the click to the reward. Init subscribes to the
 * advertisement manager and Exit undoes that. Trigger either claims for free at once, or stores
 * the placement and starts a video, whose result comes back later through RewardedAdResult. Both
 * ways go through GrantReward, which runs the commands and raises the matching counter, and Show,
 * which passes rewards to the UI. Only one video can be pending, held in _currentRWAdSource.
 */
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Integration;

/// <summary>Handles rewarded ad requests: grants a free claim, shows a video, or refuses at the daily limit.</summary>
public sealed class RewardedService(AdRuntimeConfig adRuntimeConfig)
{
    private static readonly HostEvent<Action<RWAdSource, PavlorRewardedAdResult>> _rWAdWatched = new();

    private PavlorAdvertisementManager? _advertisements;
    private RWAdSource? _currentRWAdSource;
    private Element? _currentSourceRect;

    /// <summary>Raised when a video ends, with any result. Not raised for free claims.</summary>
    public static event Action<RWAdSource, PavlorRewardedAdResult> OnRWAdWatched { add => _rWAdWatched.Add(value); remove => _rWAdWatched.Remove(value); }

    /// <summary>Raised when a video was asked for, but none is available.</summary>
    public event Action? NoVideoAvailable;

    /// <summary>Raised with the rewards to show. Blessings, rerolls and similar types have their own UI and are left out.</summary>
    public event Action<List<(RewardType Type, float Amount)>>? Rewarded;

    public RWDailyCalculator RWDailyCalculator { get; } = new();

    public RWAdCommandExecutor CommandExecutor { get; } = new();

    /// <summary>
    /// One of the events is static and would keep calling this service, so a discarded service
    /// needs Exit.
    /// </summary>
    public void Init(PavlorAdvertisementManager advertisements)
    {
        _advertisements = advertisements;
        PavlorAdvertisementManager.OnPavlorAdsRewardedVideoReceivedRewardEvent += OnReceivedReward;
        advertisements.RewardedAdResultCallback += RewardedAdResult;
        RWDailyCalculator.Init();
    }

    /// <summary>
    /// May run without Init: removing a handler that was never added does nothing.
    /// </summary>
    public void Exit()
    {
        PavlorAdvertisementManager.OnPavlorAdsRewardedVideoReceivedRewardEvent -= OnReceivedReward;
        if (_advertisements != null)
        {
            _advertisements.RewardedAdResultCallback -= RewardedAdResult;
        }
    }

    /// <param name="sourceRect">The clicked element; reward particles start there.</param>
    public RwTriggerResponseType Trigger(RWAdSource rwAdSource, Element? sourceRect)
    {
        // A pending video blocks free claims too.
        if (_currentRWAdSource != null)
        {
            VaskLogger.Log($"Ignored {rwAdSource.Item}: the video for {_currentRWAdSource.Item} is still playing", LogCategoryType.Ads);
            return RwTriggerResponseType.Unset;
        }

        // Comes before the SDK and limit checks: a free claim needs no video and is counted
        // separately.
        if (CanRwClaimableForFree(rwAdSource))
        {
            ClaimForFree(rwAdSource, sourceRect);
            return RwTriggerResponseType.ClaimedFree;
        }

        if (IsIntegrationReady())
        {
            // Reached only when a video is available; otherwise a placement at its limit returns
            // IntegrationNotReady.
            if (IsRwReachedDailyLimit(rwAdSource))
            {
                VaskLogger.Log("$ Daily watch limit reached for " + rwAdSource.Item, LogCategoryType.Ads);
                return RwTriggerResponseType.DailyLimitReached;
            }

            (_currentRWAdSource, _currentSourceRect) = (rwAdSource, sourceRect);
            // The fields are stored before the call because the result callback reads them. False
            // means no callback will come, so they are cleared below to let the next request
            // through.
            if (_advertisements!.ShowRewardedVideo(rwAdSource.Category, rwAdSource.Source, rwAdSource.Item))
            {
                return RwTriggerResponseType.ShowAdVideo;
            }

            _currentRWAdSource = null;
            _currentSourceRect = null;
        }

        NoVideoAvailable?.Invoke();
        OmbreluxLogger.Current.AdsNotReady("rewarded", rwAdSource.Item);
        return RwTriggerResponseType.IntegrationNotReady;
    }

    public bool CanRwClaimableForFree(RWAdSource source) => AdData.Current.CanClaimableForFree(source);

    public bool IsRwReachedDailyLimit(RWAdSource source) => AdData.Current.IsReachedDailyLimit(source);

    /// <summary>
    /// A limit of 5 with 3 watched leaves 2; a count above the limit gives 0, not a negative
    /// number.
    /// </summary>
    public int GetLeftRwDailyAmount(RWAdSource source) => Math.Max(0, source.DailyLimit - AdData.Current.GetDataByGUID(source.Guid).DailyCount);

    public bool IsIntegrationReady() => adRuntimeConfig.isSDKInitialized && IsVideoAvailable();

    public bool IsVideoAvailable() => _advertisements?.IsRewardedVideoAvailable() ?? false;

    private void RewardedAdResult(PavlorRewardedAdResult result)
    {
        // A result with no pending request is dropped, without a reward or an event.
        if (_currentRWAdSource is not { } source)
        {
            return;
        }

        var sourceRect = _currentSourceRect;
        _currentRWAdSource = null;
        _currentSourceRect = null; // clear first: a listener may request the next video
        try
        {
            if (result == PavlorRewardedAdResult.Finished)
            {
                GrantVideoReward(source, sourceRect);
            }
            else
            {
                VaskLogger.Log("Failed to give: " + source.Item, LogCategoryType.Ads);
            }
        }
        finally
        {
            // In finally, so that subscribers hear the result even if granting throws.
            _rWAdWatched.Listeners?.Invoke(source, result);
        }
    }

    private void ClaimForFree(RWAdSource source, Element? sourceRect) =>
        Show(GrantReward(source, sourceRect, AdData.Current.IncrementFreeCount));

    private void GrantVideoReward(RWAdSource source, Element? sourceRect)
    {
        var responses = GrantReward(source, sourceRect, AdData.Current.IncrementDailyCount);
        // Runs after the grant has returned, so a grant that throws is not logged as completed.
        OmbreluxLogger.Current.RwCompleted(source.Item);
        Show(responses);
    }

    /// <summary>Counts the use even if a command throws, so the other commands' rewards can't be claimed repeatedly.</summary>
    private List<RwCommandResponse> GrantReward(RWAdSource source, Element? sourceRect, Action<SerializableGuid> incrementCount) => RewardGranter.Grant(() =>
    {
        try
        {
            return CommandExecutor.Execute(source, sourceRect);
        }
        finally
        {
            // Runs after the commands, so they still see the count from before this use.
            incrementCount(source.Guid);
        }
    });

    /// <summary>
    /// Raised with an empty list when no response has the type Reward.
    /// </summary>
    private void Show(List<RwCommandResponse> responses) => Rewarded?.Invoke(
        responses.FindAll(static response => response.RwAdType == RwAdType.Reward).ConvertAll(static response => (response.RewardType, response.Amount)));

    /// <summary>
    /// Records the time of the reward, not of the close; a video without a reward leaves it
    /// unchanged.
    /// </summary>
    private void OnReceivedReward(string advertisement) => adRuntimeConfig.lastTimeAdDisplayed = AdRuntimeConfig.SecondsSinceStart;
}
