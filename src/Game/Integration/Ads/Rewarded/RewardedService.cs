/*
 * Decides what happens when the player asks a placement for its reward, and hands the reward out.
 * Trigger either claims it for free, refuses it, or starts a video and remembers the placement.
 * The video's result comes back later through RewardedAdResult, which pays only for a finished one
 * and then tells OnRWAdWatched. Both ways of paying go through Give, which runs the placement's
 * commands and counts the claim. Init has to come before a video can be shown, and Exit removes
 * the two video handlers again.
 */
using Engine;

namespace Game;

/// <summary>Pays for videos: it decides whether a placement pays at once, shows a video or is used up for today.</summary>
public sealed class RewardedService(AdRuntimeConfig adRuntimeConfig)
{
    private static readonly List<RewardType> _withoutExitParticles = [RewardType.Energy];

    private readonly RewardedAdUIManager _rwUIManager = new();
    private PavlorAdvertisementManager? _advertisements;
    /// <summary>
    /// Set while a video that was begun here is open; as long as it is, Trigger turns other
    /// requests away.
    /// </summary>
    private RWAdSource? _currentRWAdSource;
    private Element? _currentSourceRect;

    /// <summary>A video ended, whether it paid or not. Free claims don't raise it.</summary>
    public static Action<RWAdSource, PavlorRewardedAdResult>? OnRWAdWatched { get; set; }

    public RWDailyCalculator RWDailyCalculator { get; } = new();

    public RWAdCommandExecutor CommandExecutor { get; } = new();

    private static AdData AdData => DataManager.Instance.GetSaveableData<AdData>();

    private static OmbreluxLogger Analytics => OmbreluxIntegrationManager.Instance.OmbreluxLogger;

    public void Init(PavlorAdvertisementManager advertisements)
    {
        // Until this is set, IsVideoAvailable is false and Trigger can give only free claims.
        _advertisements = advertisements;
        PavlorAdvertisementManager.OnPavlorAdsRewardedVideoReceivedRewardEvent += OnReceivedReward;
        advertisements.RewardedAdResultCallback += RewardedAdResult;
        RWDailyCalculator.Init();
    }

    public void Exit()
    {
        PavlorAdvertisementManager.OnPavlorAdsRewardedVideoReceivedRewardEvent -= OnReceivedReward;
        if (_advertisements != null)
        {
            _advertisements.RewardedAdResultCallback -= RewardedAdResult;
        }
    }

    /// <param name="sourceRect">What the player pressed: the reward flies from there.</param>
    public RwTriggerResponseType Trigger(RWAdSource rwAdSource, Element? sourceRect)
    {
        // Comes before the free claim, so even a free reward has to wait for the open video.
        if (_currentRWAdSource != null)
        {
            VaskLogger.Log($"{rwAdSource.Item} has to wait for {_currentRWAdSource.Item}", LogCategoryType.Ads);
            return RwTriggerResponseType.Unset;
        }

        // Tested before the network, so free claims work without an initialized SDK or a loaded
        // video.
        if (CanRwClaimableForFree(rwAdSource))
        {
            ClaimForFree(rwAdSource, sourceRect);
            return RwTriggerResponseType.ClaimedFree;
        }

        if (IsIntegrationReady())
        {
            // Asked only when a video is available. A used-up placement without one therefore
            // answers IntegrationNotReady, not DailyLimitReached.
            if (IsRwReachedDailyLimit(rwAdSource))
            {
                VaskLogger.Log("$ Daily watch limit reached for " + rwAdSource.Item, LogCategoryType.Ads);
                return RwTriggerResponseType.DailyLimitReached;
            }

            (_currentRWAdSource, _currentSourceRect) = (rwAdSource, sourceRect);
            // The placement is remembered before the call, because RewardedAdResult drops a result
            // that has none. If no video begins, no result follows, so it is forgotten below;
            // otherwise each later Trigger would be turned away.
            if (_advertisements!.ShowRewardedVideo(rwAdSource.Category, rwAdSource.Source, rwAdSource.Item))
            {
                return RwTriggerResponseType.ShowAdVideo;
            }

            (_currentRWAdSource, _currentSourceRect) = (null, null);
        }

        // Reached when no video was available or when the manager refused to start one.
        _rwUIManager.ShowAdsNotReadyText();
        Analytics.AdsNotReady("rewarded", rwAdSource.Item);
        return RwTriggerResponseType.IntegrationNotReady;
    }

    public bool CanRwClaimableForFree(RWAdSource source) => AdData.CanClaimableForFree(source);

    public bool IsRwReachedDailyLimit(RWAdSource source) => AdData.IsReachedDailyLimit(source);

    /// <summary>
    /// With a limit of 5, 3 paid videos leave 2. If the count is above the limit, say after the
    /// limit was lowered, the answer is 0 and not negative.
    /// </summary>
    public int GetLeftRwDailyAmount(RWAdSource source) => Math.Max(0, source.DailyLimit - AdData.GetDataByGUID(source.Guid).DailyCount);

    public bool IsIntegrationReady() => adRuntimeConfig.isSDKInitialized && IsVideoAvailable();

    public bool IsVideoAvailable() => _advertisements?.IsRewardedVideoAvailable() ?? false;

    /// <summary>Show what was given; blessings, rerolls and the like show themselves.</summary>
    public static void DisplayRwResultAsReward(List<RwCommandResponse> responses)
    {
        // Only responses of type Reward go to the display; the others are dropped here.
        var rewards = responses.FindAll(static response => response.RwAdType == RwAdType.Reward)
            .ConvertAll(static response => (response.RewardType, response.Amount));
        UIManager.Instance.RewardDisplayController.DisplayRewards(rewards, _withoutExitParticles);
    }

    private void RewardedAdResult(PavlorRewardedAdResult result)
    {
        // Results of videos that weren't begun by Trigger end here.
        if (_currentRWAdSource is not { } source)
        {
            return;
        }

        var sourceRect = _currentSourceRect;
        (_currentRWAdSource, _currentSourceRect) = (null, null); // a listener may ask for the next video
        // Listeners are told even if paying throws; the exception then goes on its way after them.
        try
        {
            if (result == PavlorRewardedAdResult.Finished)
            {
                PayForVideo(source, sourceRect);
            }
            else
            {
                VaskLogger.Log("Failed to give: " + source.Item, LogCategoryType.Ads);
            }
        }
        finally
        {
            OnRWAdWatched?.Invoke(source, result);
        }
    }

    /// <summary>
    /// Hands Give the free counter, so the claim isn't counted as a video.
    /// </summary>
    private void ClaimForFree(RWAdSource source, Element? sourceRect) =>
        DisplayRwResultAsReward(Give(source, sourceRect, AdData.IncrementFreeCount));

    private void PayForVideo(RWAdSource source, Element? sourceRect)
    {
        // Granted and counted before the report and the display, so trouble in either can't undo
        // the reward.
        var responses = Give(source, sourceRect, AdData.IncrementDailyCount);
        Analytics.RwCompleted(source.Item);
        DisplayRwResultAsReward(responses);
    }

    /// <summary>Counted also when a part of the reward fails: the other parts must not be had again and again.</summary>
    private List<RwCommandResponse> Give(RWAdSource source, Element? sourceRect, Action<SerializableGuid> count) => RewardGranter.Grant(() =>
    {
        try
        {
            return CommandExecutor.Execute(source, sourceRect);
        }
        finally
        {
            // Runs once after the commands, whether they returned or threw. ClaimForFree and
            // PayForVideo choose which counter it is.
            count(source.Guid);
        }
    });

    /// <summary>
    /// Only notes when an advertisement was last seen through; the reward itself waits for
    /// RewardedAdResult.
    /// </summary>
    private void OnReceivedReward(string advertisement) => adRuntimeConfig.lastTimeAdDisplayed = AdRuntimeConfig.SecondsSinceStart;
}
