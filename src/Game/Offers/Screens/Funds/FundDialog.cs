using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>Shows one fund of a track at a time: its steps, what its premium lane pays in total, and a selector for each reached fund.</summary>
public abstract class FundDialog : DialogBase
{
    /// <summary>How long the list scrolls to the current step when a fund is shown.</summary>
    public const float GlideSeconds = 1;

    private const float Width = 1030;
    private const float Height = 1800;
    private const float BodyWidth = Width - 80;
    private const float BannerHeight = 250;
    private const float SelectorHeight = 96;
    private const float OfferHeight = 250;
    private const float SelectedScale = 1.25f;

    /// <summary>The totals are shrunk to less than half size, which their numbers make up for.</summary>
    private const int TotalTextSize = 76;

    private readonly List<AnchoredButton> _fundButtons = [];
    private readonly Element _fundButtonsParent = new Element().At(0, BannerHeight + 30, BodyWidth, SelectorHeight);
    private readonly RewardGrid _premiumRewards = new() { Columns = 8 };
    private readonly Kit.Text _activatedLabel = new("<sprite name=\"tick\"> ACTIVATED", 42) { TextStyle = Kit.GoldTextStyle };
    private readonly Kit.Text _goalText = new(size: 46);
    private readonly Kit.ProgressBar _progressBar = new(UIColor.Green, size: 40);
    private readonly FakeCurrencyLabelsContainer _currencyLabelsContainer = new();
    private readonly string _stepPrefix, _stepPostfix;
    private Element? _footer;
    private Tween _selectorTween;

    /// <param name="stepPostfix">The unit after a step's number, such as "m".</param>
    /// <param name="stepPrefix">The word before a step's number, such as "floor".</param>
    protected FundDialog(string title, UIColor color, string icon, string stepPostfix, string stepPrefix = "")
        : base(title, color, Width, Height)
    {
        _stepPrefix = stepPrefix == "" ? "" : stepPrefix + " ";
        _stepPostfix = stepPostfix;
        Add(_currencyLabelsContainer).Setup([]);
        Banner = Window.Body.Add(new Kit.Showcase(BodyWidth, BannerHeight, color).At(0, 20, BodyWidth, BannerHeight));
        Banner.Add(BannerIcon = new Kit.Icon(icon, 200).CenterAt(150, BannerHeight / 2));
        Banner.Add(_goalText.At(300, 44, 610, 70));
        Banner.Add(_progressBar.At(300, 130, 610, 66));
        Window.Body.Add(_fundButtonsParent);
        Track = Window.Body.Add(new RewardTrackView
        {
            StepPrefix = stepPrefix == "" ? "" : stepPrefix.SizeByPercentage(70) + "\n",
            StepPostfix = stepPostfix,
            GetStepNumber = step => Fund.Config.GetStepGoal(ActiveFundIndex, step.index),
            ClaimClicked = (_, _) => ClaimAll(),
            PremiumRewardClicked = OnActivateFundButtonClick,
        });
        var offer = Window.Body.Add(new Kit.Panel("row_gold") { Anchor = Anchor.FillBottom, Size = new(0, OfferHeight) });
        offer.Add(new Kit.Paragraph("The premium lane pays in total", 38).At(24, 36, 600, 60));
        offer.Add(_premiumRewards.At(24, 124, 902, 104));
        offer.Add(_activatedLabel.At(646, 16, 280, 100));
        ActivateButton = offer.Add(new Kit.Button(UIColor.Green, "ACTIVATE") { OnClick = () => OnActivateFundButtonClick() }.At(646, 16, 280, 100));
    }

    public int ActiveFundIndex { get; private set; }

    public RewardTrackView Track { get; }

    public Kit.Button ActivateButton { get; }

    protected abstract FundController Fund { get; }

    /// <summary>The area above the list; its left 300 units hold <see cref="BannerIcon"/>.</summary>
    protected Element Banner { get; }

    protected Kit.Icon BannerIcon { get; }

    public override void Init()
    {
        base.Init();
        _currencyLabelsContainer.Init();
        Fund.OnFundPurchased -= OnFundPurchased; // the dialog may be open already
        Fund.OnFundPurchased += OnFundPurchased;
        SetActiveFundIndex(Fund.CurrentFundIndex, forceRefresh: true);
    }

    public override void Exit()
    {
        Fund.OnFundPurchased -= OnFundPurchased;
        _currencyLabelsContainer.Exit();
        base.Exit();
    }

    public void SetActiveFundIndex(int fundIndex, bool forceRefresh = false)
    {
        if (fundIndex == ActiveFundIndex && !forceRefresh)
        {
            return;
        }

        ActiveFundIndex = fundIndex;
        _fundButtonsParent.Active = Fund.ReachedFundCount > 1;
        float top = BannerHeight + 34 + (_fundButtonsParent.Active ? SelectorHeight : 0);
        Track.Inset(0, top, 0, OfferHeight + 14 + (_footer == null ? 0 : _footer.Size.Y + 14));
        Track.Show(Fund.GetFundStepDatas(fundIndex), GlideSeconds);
        _premiumRewards.Show(Fund.Config.GetTotalPremiumRewards(fundIndex), popIn: false, TotalTextSize);
        ShowProgress();
        RefreshFundButtons();
        OnFundShown(fundIndex);
    }

    protected abstract void OpenOffer(int fundIndex);

    /// <summary>The dialog appears and disappears at once; only its list moves.</summary>
    protected override Sequence PlayFadeIn() => Sequence.Of(this);

    protected override Sequence PlayFadeOut() => Sequence.Of(this);

    /// <summary>Called when a fund is chosen, and again after its purchase and after each claim.</summary>
    protected virtual void OnFundShown(int fundIndex)
    {
    }

    /// <summary>Puts a row of the element's height between the list and the premium offer.</summary>
    protected void SetFooter(Element footer)
    {
        footer.Anchor = Anchor.FillBottom;
        footer.Position = new(0, OfferHeight + 14);
        footer.Size = new(0, footer.Size.Y);
        _footer = Window.Body.Add(footer);
    }

    /// <returns>False if the premium lane is already owned.</returns>
    protected bool OnActivateFundButtonClick()
    {
        Haptics.Tap();
        bool isOnSale = !Fund.IsPremiumUser(ActiveFundIndex);
        if (isOnSale)
        {
            OpenOffer(ActiveFundIndex);
        }

        return isOnSale;
    }

    private void ShowProgress()
    {
        var config = Fund.Config;
        int steps = Fund.GetUnlockedStepCount(ActiveFundIndex);
        int goal = config.GetStepGoal(ActiveFundIndex, Math.Min(steps, config.TotalStepPerFund - 1));
        int progress = Math.Min(Fund.Progress, goal);
        _goalText.Text = steps == config.TotalStepPerFund ? "All steps reached!" : $"Next reward at {_stepPrefix}{goal}{_stepPostfix}";
        _progressBar.Text = $"{progress}/{goal}";
        _progressBar.Progress = 1 - (goal - progress) / (float)config.UnitsPerStep;
    }

    private void RefreshFundButtons()
    {
        _activatedLabel.Active = Fund.IsPremiumUser(ActiveFundIndex);
        ActivateButton.Active = !_activatedLabel.Active;
        _selectorTween.Kill();
        int count = Fund.ReachedFundCount;
        float pitch = MathF.Min(140, BodyWidth / count);
        for (int fund = 0; fund < count; fund++)
        {
            if (fund == _fundButtons.Count)
            {
                int index = fund;
                _fundButtons.Add(_fundButtonsParent.Add(new AnchoredButton()).Setup($"{fund + 1}", _ => SetActiveFundIndex(index)));
            }

            bool isShown = fund == ActiveFundIndex;
            var button = _fundButtons[fund].WithBackground(isShown ? UIColor.Orange : UIColor.Blue);
            var size = new Vector2(pitch * 0.82f, 76);
            button.Size = size; // tweened by size, because a press animates the button's scale
            button.Position = new((fund - (count - 1) / 2f) * pitch, 0);
            button.ToggleIndicator(!isShown && Fund.IsAnyRewardClaimable(fund));
            if (isShown)
            {
                _selectorTween = Tween.To(button, static selector => selector.Size, static (selector, value) => selector.Size = value, size * SelectedScale, 0.2f)
                    .Ease(Ease.OutBack);
            }
        }
    }

    /// <summary>One tap takes all that is ready, whichever button it hits.</summary>
    private void ClaimAll()
    {
        var rewards = Fund.ClaimReachedSteps(ActiveFundIndex);
        Track.Refresh(Fund.GetFundStepDatas(ActiveFundIndex));
        OnFundShown(ActiveFundIndex);
        UIManager.Instance.RewardDisplayController.DisplayRewards(rewards);
    }

    private void OnFundPurchased(int fundIndex) => SetActiveFundIndex(ActiveFundIndex, forceRefresh: true);
}
