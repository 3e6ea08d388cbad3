using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>Base class of the era and timeline unlock screens: presents the new era and pays the rewards of the completed one.</summary>
public abstract class UnlockPanel : StateUIElement
{
    protected const float CardsY = 70;
    private const float RewardStep = 0.12f, RewardSize = 204, Gap = 24, RewardsY = -400, ButtonDelay = 1.5f;

    private readonly Kit.Ribbon _title = new(UIColor.Orange, "", 104) { Position = new(0, 620), Size = new(980, 187) };
    private readonly Element _rewardContainer = new() { Position = new(0, RewardsY) };
    private readonly Kit.Glow _flash = new(1500, 0) { Position = new(0, CardsY) };
    private readonly List<Reward> _rewards = [];
    private readonly Kit.Confetti _confettiParticle = new();
    private readonly CurrencyLabelsContainer _currencyLabelsContainer = new(inOneRow: true);
    private readonly ContinueButton _continueButton = new() { Position = new(0, -680) };
    private readonly CompletedStage _stage;
    private Coroutine _routine;

    protected UnlockPanel(CompletedStage stage)
    {
        Anchor = Anchor.Fill;
        HitTest = HitTestMode.Block;
        _stage = stage;
        Children =
        [
            new Kit.Spotlight(Kit.Spotlight.Violet, CardsY),
            new Kit.Glow(1100, 0.7f) { Color = Kit.Gold, Position = new(0, CardsY) },
            Cards, _flash, _title, _rewardContainer, _continueButton, _confettiParticle, _currencyLabelsContainer,
        ];
    }

    /// <summary>From the right edge inwards.</summary>
    internal static ReadOnlySpan<CurrencyType> CurrenciesToDisplayWithLabel => [CurrencyType.Diamond, CurrencyType.Coin];

    protected static GameplayRuntimeConfig RuntimeConfig => GameplayRuntimeConfig.Instance;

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
        _continueButton.Exit();
        _rewards.ForEach(static reward => reward.View.Destroy());
        _rewards.Clear();
        _currencyLabelsContainer.Init();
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

    protected virtual void ContinueButtonOnClick()
    {
        EarnReward();
        Haptics.Tap();
        _routine = Run(LeaveAfterFlyIns());
    }

    protected void ShowTitle(string text)
    {
        _title.Text = text;
        _title.ScaleTo(1, 0.35f).From(0.4f).Ease(Ease.OutBack.Overshoot(2.4f));
    }

    /// <summary>A flash behind a burst of confetti from each side.</summary>
    protected void Celebrate(AudioTypes sound)
    {
        AudioManager.Instance.PlayAudio(sound);
        _flash.FadeTo(0, 0.6f).From(1);
        _confettiParticle.Burst(CardsY);
    }

    /// <summary>Writes nothing, so the label keeps the old balance until the diamonds have flown in.</summary>
    private static void SetDiamondLabelValueDelegate(CurrencyLabelView view, Label text, float value)
    {
    }

    private IEnumerator<Wait> Open()
    {
        yield return Wait.For(PresentEra());
        InitReward();
        yield return Wait.Seconds(ButtonDelay);
        ActivateButton();
    }

    private void ActivateButton() => _continueButton.Init(ContinueButtonOnClick);

    private void InitReward()
    {
        UnclaimedRewards.Pay();
        SetRewardValues(UnclaimedRewards.GetCompletedEra(_stage));
        for (int i = 0; i < _rewards.Count; i++)
        {
            _rewards[i].View.Position = new((i - (_rewards.Count - 1) / 2f) * (RewardSize + Gap), 0);
            _rewards[i].View.ScaleTo(1, 0.5f).From(0).Delay(i * RewardStep).Ease(Ease.OutBack.Overshoot(3));
            Sequence.Of(this).Interval(i * RewardStep).Callback(static () => MenuSounds.Current.RewardArrived.Play());
        }
    }

    private void SetRewardValues(Era era)
    {
        AddReward(RewardType.Diamond, era.GetDiamondReward());
        AddReward(RewardType.CommonKey, era.GetCommonKeyReward());
        AddReward(RewardType.RareKey, era.RareKeyReward);
        AddReward(RewardType.Energy, EnergyManager.Instance.EnergyController.IsEnergySystemEnabled() ? era.GetEnergyReward() : 0);
    }

    private void AddReward(RewardType type, float amount)
    {
        if (amount <= 0)
        {
            return;
        }

        RewardInfoAssetConfig.Current.TryGetValue(type, out var assets);
        var currency = type.AsCurrencyType();
        var view = _rewardContainer.Add(new Kit.RewardView(assets!.FrameColor, assets.Sprite.Name, BalanceFormatter.FormatCurrency(amount), RewardSize));
        _rewards.Add(new(currency, amount, view));
        if (currency == CurrencyType.Diamond)
        {
            view.CountUpTo(amount, 1);
        }
    }

    /// <summary>Flies the rewards, which are paid already, to their counters.</summary>
    private void EarnReward()
    {
        var currencyUI = UIManager.Instance.CurrencyUIController;
        foreach (var (currency, amount, view) in _rewards)
        {
            view.ScaleTo(0, 0.2f).Ease(Ease.InBack);
            if (currency == CurrencyType.None)
            {
                EnergyLabel.Collect(view.WorldPosition, (int)amount);
            }
            else
            {
                currencyUI.CollectViaParticle(currency, amount, view.WorldPosition);
            }
        }
    }

    private IEnumerator<Wait> LeaveAfterFlyIns()
    {
        yield return Wait.Until(static () => !UIManager.Instance.CurrencyUIController.IsAnyCurrencyAnimationLabelsActive);
        DiamondLabel?.View.OverrideSetValueDelegate(null);
        DiamondLabel?.RefreshValue();
        yield return Wait.Seconds(0.2f);
        AdManager.Instance.InterstitialService.Trigger();
        LevelManager.Instance.LoadNextLevel();
    }

    /// <param name="Currency">None for energy.</param>
    private sealed record Reward(CurrencyType Currency, float Amount, Kit.RewardView View);
}
