/*
 * Runs an unlock screen as a coroutine: Init starts Open, which waits for the subclass's
 * PresentEra, shows the rewards through InitReward and then offers the continue button. A press
 * flies the rewards to their counters and starts a second coroutine, which waits for them to land
 * before it loads the next level. The balance is paid before the flight, so the diamond label is
 * kept from updating until the end. Exit stops the coroutine in progress and gives the label its
 * normal behaviour back.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Ui;

namespace Game.Screens;

/// <summary>Base class of the era and timeline unlock screens: presents the new era and pays the rewards of the completed one.</summary>
public abstract class UnlockPanel : StateUIElement
{
    protected const float CardsY = 70;
    private const float ButtonDelay = 1.5f;

    /// <summary>Energy is no currency.</summary>
    private const CurrencyType Energy = CurrencyType.None;

    private readonly Kit.Text _rewardText = new(size: 96) { Position = new(0, -400), Size = new(1000, 140) };
    private readonly Kit.Confetti _confettiParticle = new();
    private readonly CurrencyLabelsContainer _currencyLabelsContainer = new(inOneRow: true);
    private readonly ContinueButton _continueButton = new() { Position = new(0, -680) };
    /// <summary>
    /// Selects the completed era whose rewards are shown, and delays the diamond count for a
    /// timeline.
    /// </summary>
    private readonly CompletedStage _stage;
    /// <summary>
    /// Holds Open at first and LeaveAfterFlyIns after the button press, so Exit stops the one in
    /// progress.
    /// </summary>
    private Coroutine _routine;
    /// <summary>
    /// Filled by InitReward with positive amounts only; EarnReward reads it when the button is
    /// pressed.
    /// </summary>
    private List<(CurrencyType Currency, float Amount)> _rewards = [];
    private string _textAfterDiamonds = "";

    protected UnlockPanel(CompletedStage stage)
    {
        Anchor = Anchor.Fill;
        HitTest = HitTestMode.Block;
        _stage = stage;
        Children =
        [
            new Kit.Spotlight(Kit.Spotlight.Violet, CardsY),
            new Kit.Glow(1100, 0.7f) { Color = Kit.Gold, Position = new(0, CardsY) },
            Cards, _rewardText, _continueButton, _confettiParticle, _currencyLabelsContainer,
        ];
    }

    /// <summary>From the right edge inwards.</summary>
    internal static ReadOnlySpan<CurrencyType> CurrenciesToDisplayWithLabel => [CurrencyType.Diamond, CurrencyType.Coin];

    /// <summary>Parent of the card rows.</summary>
    protected Element Cards { get; } = new() { Position = new(0, CardsY) };

    private CurrencyLabel? DiamondLabel => _currencyLabelsContainer.GetLabel(CurrencyType.Diamond);

    public override void Setup()
    {
        base.Setup();
        _currencyLabelsContainer.Setup(CurrenciesToDisplayWithLabel);
    }

    public override void Init()
    {
        Active = true;
        FadeTo(1, 0.2f).From(0);
        // The button must not be usable while the era is being presented; Open brings it in as its
        // last step.
        _continueButton.Exit();
        _rewardText.Active = false;
        _currencyLabelsContainer.Init();
        // Has to be in place before the coroutine starts, because the rewards are granted during
        // it and would change the label early.
        DiamondLabel?.View.OverrideSetValueDelegate(SetDiamondLabelValueDelegate);
        _routine = Run(Open());
    }

    public override void Exit()
    {
        _routine.Stop();
        _continueButton.Exit();
        DiamondLabel?.View.OverrideSetValueDelegate(null);
        _currencyLabelsContainer.Exit();
        Active = false;
    }

    /// <summary>Everything up to the moment when the rewards appear.</summary>
    protected abstract IEnumerator<Wait> PresentEra();

    protected virtual void InitReward()
    {
        // Grants before anything is displayed, so the count and the flights below are only
        // presentation.
        UnclaimedRewards.GrantAll();
        var era = UnclaimedRewards.GetCompletedEra(_stage);
        // Zero while the energy system is off, which makes the filter below drop the entry.
        int energy = EnergyManager.Instance.EnergyController.IsEnergySystemEnabled() ? era.GetEnergyReward() : 0;
        _rewards =
        [
            (CurrencyType.Diamond, era.GetDiamondReward()), (CurrencyType.CommonKey, era.GetCommonKeyReward()),
            (CurrencyType.RareKey, era.RareKeyReward), (Energy, energy),
        ];
        // Keeps rewards of zero out of both the text and the flights.
        _rewards.RemoveAll(static reward => reward.Amount <= 0);
        // This part stays fixed while the diamond number in front of it counts up. With 2 common
        // keys and 5 energy it is the diamond icon, then 2 with the key icon, then 5 with the
        // energy sprite.
        _textAfterDiamonds = CurrencyType.Diamond.InlineIcon() + string.Concat(_rewards.Where(static reward => reward.Currency != CurrencyType.Diamond).Select(
            static reward => $"  {reward.Amount}{(reward.Currency == Energy ? "energy".SpriteName() : reward.Currency.InlineIcon())}"));
        _rewardText.Active = true;
        _rewardText.ScaleTo(1, 0.5f).From(0).Ease(Ease.OutBack.Overshoot(3));
        // Shows zero at once, so the text from an earlier opening is not seen before the count
        // starts.
        WriteRewards(0);
        var count = Tween.To(this, static _ => 0f, static (panel, diamonds) => panel.WriteRewards(diamonds), era.GetDiamondReward(), 1);
        if (_stage == CompletedStage.Timeline)
        {
            count.Delay(0.1f).Ease(Ease.InExpo);
        }

        MenuSounds.Current.RewardArrived.Play();
    }

    protected void Celebrate()
    {
        AudioManager.Instance.PlayAudio(AudioTypes.BattleWin);
        _confettiParticle.Burst(CardsY);
    }

    /// <summary>Writes nothing, so the label keeps the old balance until the diamonds have flown in.</summary>
    private static void SetDiamondLabelValueDelegate(CurrencyLabelView view, Label text, float value)
    {
    }

    private IEnumerator<Wait> Open()
    {
        // Waits for the whole nested presentation, so the rewards never overtake the subclass's
        // steps.
        yield return Wait.For(PresentEra());
        InitReward();
        // Longer than the one-second diamond count, so the total stands before the player can
        // leave.
        yield return Wait.Seconds(ButtonDelay);
        _continueButton.Init(ContinueButtonOnClick);
    }

    private void ContinueButtonOnClick()
    {
        EarnReward();
        _routine = Run(LeaveAfterFlyIns());
    }

    /// <summary>
    /// The tween passes fractions, which are rounded so that only whole diamonds show.
    /// </summary>
    private void WriteRewards(float diamonds) => BalanceFormatter.WriteCurrency(_rewardText, MathF.Round(diamonds), _textAfterDiamonds);

    /// <summary>Flies the rewards, which are paid already, to their counters.</summary>
    private void EarnReward()
    {
        foreach (var (currency, amount) in _rewards)
        {
            // Energy has no currency counter, so it flies to its own label.
            if (currency == Energy)
            {
                EnergyLabel.Collect(_rewardText.WorldPosition, (int)amount);
            }
            else
            {
                UIManager.Instance.CurrencyUIController.CollectViaParticle(currency, amount, _rewardText.WorldPosition);
            }
        }
    }

    private IEnumerator<Wait> LeaveAfterFlyIns()
    {
        // Loading the next level earlier would cut off rewards that are still in flight.
        yield return Wait.Until(static () => !UIManager.Instance.CurrencyUIController.IsAnyCurrencyAnimationLabelsActive);
        // The normal writer has to return before the refresh, which would otherwise write nothing.
        DiamondLabel?.View.OverrideSetValueDelegate(null);
        DiamondLabel?.RefreshValue();
        yield return Wait.Seconds(0.2f);
        AdManager.Instance.InterstitialService.Trigger();
        LevelManager.Instance.LoadNextLevel();
    }
}
