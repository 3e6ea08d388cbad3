/*
 * Lays out and runs the screen shown after a won or lost level. Init prepares the feature sections
 * and starts the Open coroutine, which fills in the earnings, arranges the column, plays bonus
 * multiplications and then shows either the multiplier offer or the continue button. Continue, "No
 * thanks" and a collected offer all leave through ExitButtonClicked, whereas an unfinished video
 * calls LoadNextLevel directly. Setup must come before Init, because it gives the multiplier
 * container its reference to this panel.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Ui;

namespace Game.Screens;

/// <summary>The results screen: the run's earnings, the offer to multiply them, and what features add.</summary>
[UIScreen(ScreenLayer.Panels, State.LevelSuccess, State.LevelFail)]
public sealed class LevelEndPanel : StateUIElement
{
    private const float WaitForButton = 0.9f, EarningsStep = 122, MaxGap = 110, HeaderHeight = 160, ExitBottom = 8, ContinueHeight = 190;

    /// <summary>Above the place of the other exit button: a tap meant for that one must not throw an offer away.</summary>
    private const float NoThanksHeight = 300;

    private readonly List<ResultsSection> _sections = [.. ReflectionUtils.CreateAll<ResultsSection>()];
    private readonly CurrencyContainer[] _currencyContainers =
    [
        new(CurrencyType.Coin, "coin", Kit.Gold),
        new(CurrencyType.Diamond, "diamond", Color.FromHex("#8FE6FF")),
    ];

    private readonly Element _earnings, _exit;
    private readonly LevelSuccessMultiplierContainer _multiplierContainer = new();
    private readonly CurrencyLabelsContainer _currencyLabelsContainer = new(inOneRow: true);
    private readonly ContinueButton _continueButton = new() { Position = default };
    private Coroutine _openRoutine;

    public LevelEndPanel()
    {
        Anchor = Anchor.Fill;
        HitTest = HitTestMode.Block;
        _earnings = new Element { Children = [.. _currencyContainers] };
        _multiplierContainer.NoThanksButton.Anchor = Anchor.Top.WithCenterPivot();
        _multiplierContainer.NoThanksButton.Position = new(0, -60);
        _exit = new Element { Children = [_continueButton, _multiplierContainer.NoThanksButton] };
        Children = [new Kit.Spotlight(Kit.Spotlight.Blue, 200), .. _sections, _earnings, _multiplierContainer, _exit, _currencyLabelsContainer];
    }

    /// <summary>
    /// Read by the layout before the offer is opened, and again by Open, so both must see the same
    /// answer for the reserved room to fit.
    /// </summary>
    private bool OffersMultiplier => !GameplayRuntimeConfig.IsGlobalFirstEra && _multiplierContainer.HasOffer;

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
        // Hides the button and drops its old action until Open decides that it is needed.
        _continueButton.Exit();
        Active = true;
        FadeTo(1, 0.2f).From(0);
        _sections.ForEach(static section => section.Init());
        _currencyLabelsContainer.Init();
        _openRoutine = Run(Open());
    }

    public override void Exit()
    {
        // Stopped first, so that a pending wait cannot bring up the offer or the continue button
        // on a closed panel.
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
        // Also clears the continue button's action and cancels a pending "No thanks", so a second
        // tap cannot load another level.
        _multiplierContainer.DisableInput();
        AdManager.Instance.InterstitialService.Trigger();
        LoadNextLevel();
    }

    public void LoadNextLevel() => LevelManager.Instance.LoadNextLevel();

    public void DisableInput() => _continueButton.DisableInput();

    private IEnumerator<Wait> Open()
    {
        SetInitialUIElements();
        if (UIManager.Instance.CurrentState == State.LevelSuccess)
        {
            AudioManager.Instance.PlayAudio(AudioTypes.LevelComplete);
        }

        yield return Wait.Seconds(ApplyLevelEndCurrencyMultipliers());
        // The container's Init is skipped where offers are disabled. If it runs and returns false,
        // the continue button takes over, so the player is left with a way out.
        if (!OffersMultiplier || !_multiplierContainer.Init())
        {
            yield return Wait.Seconds(WaitForButton);
            _continueButton.Init(ExitButtonClicked);
        }
    }

    private void SetInitialUIElements()
    {
        Array.ForEach(_currencyContainers, static container => container.Init(CurrencyManager.Instance.GetCollectedAmountInLevel(container.CurrencyType)));
        ArrangeEarnings();
        ArrangeBlocks();
    }

    /// <summary>Stacks the currencies, larger where no offer needs the room.</summary>
    private void ArrangeEarnings()
    {
        var shown = Array.FindAll(_currencyContainers, static container => container.Active);
        float scale = OffersMultiplier ? 1 : 1.5f;
        _earnings.Active = shown.Length > 0;
        _earnings.Size = new(0, shown.Length * EarningsStep * scale);
        foreach (var (index, container) in shown.Index())
        {
            // Centres the stack on zero with the first currency on top. Two currencies at scale 1
            // lie at 61 and -61, at scale 1.5 they lie at 91.5 and -91.5.
            container.Position = new(0, ((shown.Length - 1) / 2f - index) * EarningsStep * scale);
            container.LocalScale = new(scale);
        }
    }

    /// <returns>The seconds that the animation takes.</returns>
    private float ApplyLevelEndCurrencyMultipliers()
    {
        float seconds = 0;
        foreach (var container in _currencyContainers)
        {
            if (UnclaimedRewards.GrantBonus(container.CurrencyType) is > 0 and var bonus)
            {
                // The amount is read again after GrantBonus, so the label ends on the total that
                // includes the bonus.
                container.ShowMultiplied(CurrencyManager.Instance.GetCollectedAmountInLevel(container.CurrencyType), UnclaimedRewards.GetLevelEndMultiplier(container.CurrencyType));
                UIManager.Instance.CurrencyUIController.CollectViaParticle(container.CurrencyType, bonus, container.WorldPosition);
                // Assigned, not added up, because the currencies animate at the same time.
                seconds = CurrencyContainer.AnimationDuration;
            }
        }

        return seconds;
    }

    /// <summary>Centres the blocks in a column above the exit.</summary>
    private void ArrangeBlocks()
    {
        List<Element> blocks =
        [
            .. _sections.Where(static section => section.IsAboveEarnings), _earnings, _multiplierContainer,
            .. _sections.Where(static section => !section.IsAboveEarnings),
        ];
        // The multiplier container is still inactive here, as Open initialises it later. Its place
        // therefore depends on OffersMultiplier instead of Active.
        blocks.RemoveAll(block => block == _multiplierContainer ? !OffersMultiplier : !block.Active);
        _exit.Size = new(540, OffersMultiplier ? NoThanksHeight : ContinueHeight);
        float bottom = ExitBottom + _exit.Size.Y;
        float height = blocks.Sum(static block => block.Size.Y);
        // Spare height is shared out up to MaxGap. On a screen 1920 high without an offer, blocks
        // of 183 and 400 leave 1920 - 160 - 198 - 583 = 979, or 489.5 per block, so the gap is
        // 110.
        float gap = MathF.Min(MaxGap, (Screen.Size.Y - HeaderHeight - bottom - height) / blocks.Count);
        // The upper edge of the column, measured from the screen's centre. In the same example it
        // is (583 + 110 + 198 - 160) / 2 = 365.5, which centres the blocks between header and
        // exit.
        float top = (height + (blocks.Count - 1) * gap + bottom - HeaderHeight) / 2;
        foreach (var block in blocks)
        {
            block.Position = new(0, top - block.Size.Y / 2);
            top -= block.Size.Y + gap;
        }

        // Puts the lower edge of the exit ExitBottom above the screen's lower edge: 198 - (1920 +
        // 190) / 2 = -857 for the centre, -952 for the edge.
        _exit.Position = new(0, bottom - (Screen.Size.Y + _exit.Size.Y) / 2);
    }
}
