using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>The results screen: the run's earnings, and the offer to multiply them.</summary>
[UIScreen(ScreenLayer.Panels, State.LevelSuccess, State.LevelFail)]
public sealed class LevelEndPanel : StateUIElement
{
    private const float WaitForButton = 0.9f, EarningsStep = 520;

    /// <summary>Beside the place of the other exit button: a tap meant for that one must not throw an offer away.</summary>
    private const float NoThanksX = 400;

    private readonly Kit.Ribbon _title = new(UIColor.Orange, "RESULTS", 92) { Size = new(880, 166) };
    private readonly List<ResultsSection> _sections = [.. ReflectionUtils.CreateAll<ResultsSection>()];
    private readonly CurrencyContainer[] _currencyContainers =
    [
        new(CurrencyType.Coin, "coin", Kit.Gold),
        new(CurrencyType.Diamond, "diamond", Color.FromHex("#8FE6FF")),
    ];

    private readonly Element _earnings;
    private readonly LevelSuccessMultiplierContainer _multiplierContainer = new();
    private readonly CurrencyLabelsContainer _currencyLabelsContainer = new(inOneRow: true);
    private readonly ContinueButton _continueButton = new() { Position = default };
    private readonly ResultsColumn _column;
    private Coroutine _openRoutine;

    public LevelEndPanel()
    {
        Anchor = Anchor.Fill;
        HitTest = HitTestMode.Block;
        _earnings = new Element { Size = new(1060, 108), Children = [.. _currencyContainers] };
        _multiplierContainer.NoThanksButton.Position = new(NoThanksX, 0);
        var exit = new Element { Size = new(540, 190), Children = [_continueButton, _multiplierContainer.NoThanksButton] };
        _column = new ResultsColumn(exit, _sections);
        Children =
        [
            new Kit.Spotlight(Kit.Spotlight.Blue, 200),
            _title, .. _sections, _earnings, _multiplierContainer, exit, _currencyLabelsContainer,
        ];
    }

    /// <summary>Nothing is offered in the very first era, or when there are neither coins to multiply nor energy to win.</summary>
    private bool OffersMultiplier => !GameplayRuntimeConfig.Instance.IsGlobalFirstEra && _multiplierContainer.HasOffer &&
        (GetCurrencyAmount(CurrencyType.Coin) > 0 || EnergyRemoteConfig.Current.UseLevelEndClaimEnergyReward);

    public override void Setup()
    {
        base.Setup();
        _multiplierContainer.Setup(this);
        _multiplierContainer.NoThanksButton.Clicked += ExitButtonClicked;
        _sections.ForEach(static section => section.Setup());
        _currencyLabelsContainer.Setup(UnlockPanel.CurrenciesToDisplayWithLabel);
    }

    public override void Init()
    {
        _continueButton.Exit();
        Active = true;
        FadeTo(1, 0.2f).From(0);
        _sections.ForEach(static section => section.Init());
        _currencyLabelsContainer.Init();
        _openRoutine = Run(Open());
    }

    public override void Exit()
    {
        _openRoutine.Stop();
        Array.ForEach(_currencyContainers, static container => container.Exit());
        _multiplierContainer.Exit();
        _sections.ForEach(static section => section.Exit());
        _currencyLabelsContainer.Exit();
        _continueButton.Exit();
        Active = false;
    }

    public void ExitButtonClicked()
    {
        _multiplierContainer.DisableInput();
        AdManager.Instance.InterstitialService.Trigger();
        Haptics.Tap();
        LoadNextLevel();
    }

    public void LoadNextLevel() => LevelManager.Instance.LoadNextLevel();

    public void DisableInput() => _continueButton.DisableInput();

    internal void ShowContinueButton() => _continueButton.Init(ExitButtonClicked);

    internal void ShowTotal(CurrencyType currency, float total, float multiplier) =>
        _currencyContainers.First(container => container.CurrencyType == currency).ShowMultiplied(total, multiplier);

    private static float GetCurrencyAmount(CurrencyType currency) => CurrencyManager.Instance.GetCollectedAmountInLevel(currency);

    private IEnumerator<Wait> Open()
    {
        SetInitialUIElements();
        AnnounceResult();
        yield return Wait.Seconds(ApplyLevelEndCurrencyMultipliers());
        if (!InitMultiplierContainer())
        {
            yield return Wait.Seconds(WaitForButton);
            ShowContinueButton();
        }
    }

    private void AnnounceResult()
    {
        var (color, headline, sound) = UIManager.Instance.CurrentState == State.LevelFail
            ? (UIColor.Red, "DEFEATED", AudioTypes.BattleLose)
            : (UIColor.Orange, "RESULTS", AudioTypes.LevelComplete);
        _title.Show(color, headline);
        AudioManager.Instance.PlayAudio(sound);
    }

    private void SetInitialUIElements()
    {
        _title.ScaleTo(1, 0.3f).From(0.5f).Ease(Ease.OutBack);
        Array.ForEach(_currencyContainers, static container => container.Init(GetCurrencyAmount(container.CurrencyType)));
        ArrangeEarnings();
        ArrangeBlocks();
    }

    /// <summary>Puts two currencies side by side.</summary>
    private void ArrangeEarnings()
    {
        int shown = _currencyContainers.Count(static container => container.Active);
        float x = shown == 2 ? -EarningsStep / 2 : 0;
        _earnings.Active = shown > 0;
        foreach (var container in _currencyContainers.Where(static container => container.Active))
        {
            container.Position = new(x, 0);
            container.LocalScale = new(shown == 2 ? 0.86f : 1);
            x += EarningsStep;
        }
    }

    /// <returns>The seconds that the animation takes.</returns>
    private float ApplyLevelEndCurrencyMultipliers()
    {
        float seconds = 0;
        foreach (var container in _currencyContainers)
        {
            if (UnclaimedRewards.GetLevelEndMultiplier(container.CurrencyType) is > 1 and var multiplier && container.Active)
            {
                UnclaimedRewards.MarkBonusPaid(container.CurrencyType);
                container.MultiplyWith(multiplier);
                seconds = CurrencyContainer.AnimationDuration;
            }
        }

        return seconds;
    }

    private bool InitMultiplierContainer() => OffersMultiplier && _multiplierContainer.Init();

    private void ArrangeBlocks()
    {
        List<Element> blocks =
        [
            _title, .. _sections.Where(static section => section.IsAboveEarnings), _earnings, _multiplierContainer, .. _sections.Where(static section => !section.IsAboveEarnings),
        ];
        blocks.RemoveAll(block => block == _multiplierContainer ? !OffersMultiplier : !block.Active);
        _column.Arrange(blocks);
    }
}
