/*
 * Sells a multiplication of the run's coins at the value under the wheel's needle. Init chooses
 * which of the two buttons to show, starts the wheel and schedules the "No thanks" button. The
 * wheel's event keeps the captions and the recorded offer in step with the needle. Either button
 * stops the wheel. A finished video or a successful purchase then disables all input, waits for
 * the flying currencies and leaves through the panel, so Setup has to supply that panel before
 * Init or Exit runs.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Integration.Screens;
using Game.Levels;
using Game.Ui;

namespace Game.Screens;

/// <summary>The offer to multiply a run's coins by the wheel's value, for a video or for diamonds.</summary>
public sealed class LevelSuccessMultiplierContainer : Element
{
    private const string MoneyPrefix = "+";
    private const CurrencyType MultipliedCurrency = LevelSuccessMultiplier.Currency;
    private const float WaitForThanksButton = 1.8f, ButtonEnableDuration = 0.5f, OpenSeconds = 0.7f, LeaveDelay = 0.2f, OfferX = 238;

    private readonly Element _visibleArea = new() { Anchor = Anchor.Fill, MovesAsAWhole = true };
    private readonly MultiplyCurrencyRwButton _multiplyByRwButton = new();
    private readonly Kit.CostButton _diamondMultiplyButton;
    private LevelEndPanel _levelEndPanel = null!;
    private Tween _initTween, _noThanksButtonTween;
    private Coroutine _noThanksRoutine, _leaveRoutine;
    private float _shownMultiplier;

    public LevelSuccessMultiplierContainer()
    {
        Size = new(940, 536);
        Active = false;
        Add(_visibleArea).Add(FortuneWheel);
        FortuneWheel.OnMultiplierChanged += UpdateButtonAmountTexts;
        // The video button stops the wheel through this event, and the outcome arrives later
        // through RewardedService.
        _multiplyByRwButton.Triggered += SetMultiplier;
        _diamondMultiplyButton = new Kit.CostButton(UIColor.Green, size: 84)
        {
            Confirmed = MultiplyWithDiamonds,
            Refused = static _ => UIManager.Instance.PopupController.TriggerPopupByType(PopupType.Shop),
        };
        AddOffer(_multiplyByRwButton);
        AddOffer(_diamondMultiplyButton);
    }

    public FortuneWheelV2 FortuneWheel { get; } = new() { Anchor = Anchor.Top, LocalScale = new(1.08f) };

    /// <summary>Placed by the panel, below everything else.</summary>
    public NoThanksButton NoThanksButton { get; } = new();

    public RWAdButton VideoButton => _multiplyByRwButton;

    public Kit.Button DiamondButton => _diamondMultiplyButton;

    public bool ForceDisableMultiplyWithDiamond { get; set; }

    /// <summary>False after a run without coins: a multiplication would sell nothing.</summary>
    public bool HasOffer => CurrencyManager.Instance.GetCollectedAmountInLevel(MultipliedCurrency) > 0 && (ShowsVideoOffer || ShowsDiamondOffer);

    private static LevelSuccessPanelConfig Config => Settings.Get<LevelSuccessPanelConfig>();

    private static EnergyController Energy => EnergyManager.Instance.EnergyController;

    /// <summary>
    /// Past the daily limit the video button stays visible beside the diamond button if the double
    /// offer is configured, and then shows the time to midnight.
    /// </summary>
    private bool ShowsVideoOffer => !_multiplyByRwButton.IsReachedDailyLimit || (!ForceDisableMultiplyWithDiamond && Config.EnableDoubleMultiplierButton);

    /// <summary>
    /// Diamonds stand in for videos once the limit is reached. With diamonds forced off and the
    /// limit reached, neither button shows and HasOffer is false.
    /// </summary>
    private bool ShowsDiamondOffer => !ForceDisableMultiplyWithDiamond && (_multiplyByRwButton.IsReachedDailyLimit || Config.EnableDoubleMultiplierButton);

    public void Setup(LevelEndPanel panel)
    {
        _levelEndPanel = panel;
        _visibleArea.LocalScale = Vector3.Zero;
    }

    /// <returns>True if an offer is shown.</returns>
    public bool Init()
    {
        // Besides showing the container, this decides whether it listens for watched videos, since
        // OnEnabled and OnDisabled add and remove the handler.
        Active = HasOffer;
        if (!Active)
        {
            return false;
        }

        // Must precede the wheel's Init, which can raise its event immediately. The handler reads
        // IsAvailable and replaces the countdown caption set here.
        InitOffers();
        // Clears the remembered value, so an unchanged multiplier from the last showing does not
        // keep the captions from being written.
        _shownMultiplier = 0;
        FortuneWheel.Init();
        _initTween = _visibleArea.ScaleTo(1, OpenSeconds).From(0).Ease(Ease.OutBack);
        _noThanksRoutine = Run(ShowNoThanksButton());
        return true;
    }

    public void Exit()
    {
        _initTween.Kill();
        // Prevents a delayed departure from loading a level after the panel has closed.
        _leaveRoutine.Stop();
        DisableInput();
        FortuneWheel.Exit();
        _visibleArea.LocalScale = Vector3.Zero;
        Active = false;
    }

    public void DisableInput()
    {
        _diamondMultiplyButton.IsAvailable = false;
        _multiplyByRwButton.IsAvailable = false;
        _levelEndPanel.DisableInput();
        DisableNoThanksButton();
    }

    public void DisableNoThanksButton()
    {
        // The routine has to stop before the button is hidden, or it would show it again when its
        // wait ends.
        _noThanksRoutine.Stop();
        _noThanksButtonTween.Complete();
        NoThanksButton.Active = false;
    }

    protected override void OnEnabled() => RewardedService.OnRWAdWatched += RewardedService_OnRWAdWatched;

    protected override void OnDisabled() => RewardedService.OnRWAdWatched -= RewardedService_OnRWAdWatched;

    private void AddOffer(Kit.Button button)
    {
        button.Anchor = Anchor.Bottom;
        button.Size = new(450, 212);
        _visibleArea.Add(button);
    }

    private void InitOffers()
    {
        _multiplyByRwButton.Active = ShowsVideoOffer;
        _diamondMultiplyButton.Active = ShowsDiamondOffer;
        // Two buttons, each 450 wide, sit at -238 and 238, which leaves 26 between them. A single
        // button is centred.
        float x = ShowsVideoOffer && ShowsDiamondOffer ? OfferX : 0;
        _multiplyByRwButton.Position = new(-x, 0);
        _diamondMultiplyButton.Position = new(x, 0);

        _multiplyByRwButton.Init();
        _multiplyByRwButton.IsAvailable = !_multiplyByRwButton.IsReachedDailyLimit;
        _multiplyByRwButton.Caption = RWAdButton.TimeToMidnightText; // replaced by the amount if there is a video left

        _diamondMultiplyButton.SetCost(CurrencyType.Diamond, LevelSuccessMultiplier.DiamondPrice);
        _diamondMultiplyButton.IsAvailable = true;
    }

    private IEnumerator<Wait> ShowNoThanksButton()
    {
        yield return Wait.Seconds(WaitForThanksButton);
        NoThanksButton.Active = true;
        _noThanksButtonTween = NoThanksButton.ScaleTo(1, ButtonEnableDuration).From(0).Ease(Ease.OutBack.Overshoot(3));
    }

    /// <summary>The offer follows the needle, so a claim that needs no video also pays what the buttons show.</summary>
    private void UpdateButtonAmountTexts()
    {
        // The wheel raises its event on each frame over a segment, so this saves formatting the
        // same text and repeating the same offer.
        if (_shownMultiplier == FortuneWheel.Multiplier)
        {
            return;
        }

        _shownMultiplier = FortuneWheel.Multiplier;
        string gain = $"{MoneyPrefix}{BalanceFormatter.FormatAmount(LevelSuccessMultiplier.Offer(_shownMultiplier))} {MultipliedCurrency.InlineIcon()}";
        _diamondMultiplyButton.Caption = gain;
        if (_multiplyByRwButton.IsAvailable)
        {
            _multiplyByRwButton.Caption = gain;
        }
    }

    private void SetMultiplier()
    {
        // Stopped before the value is read, so the offer matches the needle that the player sees
        // during the video.
        FortuneWheel.StopRotation();
        // Called to register the final multiplier; the returned amount is already on the button.
        LevelSuccessMultiplier.Offer(FortuneWheel.Multiplier);
    }

    private void RewardedService_OnRWAdWatched(RWAdSource source, PavlorRewardedAdResult result)
    {
        // The event also reports videos started from other places, which must not pay out here.
        if (source != LevelSuccessMultiplier.AdSource)
        {
            return;
        }

        DisableInput();
        // Granted for any result, whether or not the video was finished.
        LevelSuccessMultiplier.GrantEnergy(EnergySource.Default);
        if (result == PavlorRewardedAdResult.Finished)
        {
            CollectAndLeave();
        }
        else
        {
            // Without a finished video there is nothing to collect, so this skips both the wait
            // and the interstitial in ExitButtonClicked.
            _levelEndPanel.LoadNextLevel();
        }
    }

    private void MultiplyWithDiamonds()
    {
        FortuneWheel.StopRotation();
        // Input is disabled only after the purchase succeeds; if it fails, the buttons stay
        // usable.
        if (LevelSuccessMultiplier.TryBuy(FortuneWheel.Multiplier))
        {
            DisableInput();
            CollectAndLeave();
        }
    }

    /// <summary>The coins fly by themselves. The panel closes when they have arrived.</summary>
    private void CollectAndLeave()
    {
        if (Energy.EnergyRemoteConfig.UseLevelEndClaimEnergyReward)
        {
            EnergyLabel.Collect(_diamondMultiplyButton.WorldPosition, Config.EnergyReward);
        }

        // Keeps a single departure pending, so that the next level is not loaded twice.
        _leaveRoutine.Stop();
        _leaveRoutine = Run(LeaveAfterFlyIns());
    }

    private IEnumerator<Wait> LeaveAfterFlyIns()
    {
        // Leaving earlier would cut off the currency animations. LeaveDelay then adds a short
        // pause after the last one.
        yield return Wait.Until(static () => !UIManager.Instance.CurrencyUIController.IsAnyCurrencyAnimationLabelsActive);
        yield return Wait.Seconds(LeaveDelay);
        _levelEndPanel.ExitButtonClicked();
    }
}
