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
    private const float SelectorHeight = 96;
    private const float OfferHeight = 250, TopMargin = 28, Gap = 14;
    private const float SelectedScale = 1.25f;

    /// <summary>The totals are shrunk to about half size, which their numbers make up for.</summary>
    private const int TotalTextSize = 70;

    private readonly List<AnchoredButton> _fundButtons = [];
    private readonly Element _fundButtonsParent = new();
    private readonly RewardGrid _premiumRewards = new();
    private readonly Kit.Text _activatedLabel = new("<sprite name=\"tick\"> ACTIVATED", 42) { TextStyle = Kit.GoldTextStyle };
    private readonly FakeCurrencyLabelsContainer _currencyLabelsContainer = new();
    private Element? _header, _footer;
    private Tween _selectorTween;

    /// <param name="stepPostfix">The unit after a step's number, such as "m".</param>
    /// <param name="stepPrefix">The word before a step's number, such as "floor".</param>
    protected FundDialog(string title, UIColor color, string stepPostfix, string stepPrefix = "")
        : base(title, color, Width, Height)
    {
        Add(_currencyLabelsContainer).Setup([]);
        Window.Body.Add(_fundButtonsParent);
        Track = Window.Body.Add(new RewardTrackView
        {
            StepPrefix = stepPrefix == "" ? "" : stepPrefix.SizeByPercentage(70) + "\n",
            StepPostfix = stepPostfix,
            GetStepNumber = step => Fund.Config.GetStepGoal(ActiveFundIndex, step.index),
            ClaimClicked = Claim,
            PremiumRewardClicked = OnActivateFundButtonClick,
        });
        var offer = Window.Body.Add(new Kit.Panel("row_gold") { Anchor = Anchor.FillBottom, Size = new(0, OfferHeight) });
        offer.Add(_premiumRewards.At(24, 20, 580, 206));
        offer.Add(_activatedLabel.At(630, 60, 290, 124));
        ActivateButton = offer.Add(new Kit.Button(UIColor.Green, "ACTIVATE") { OnClick = () => OnActivateFundButtonClick() }.At(630, 60, 290, 124));
    }

    public int ActiveFundIndex { get; private set; }

    public RewardTrackView Track { get; }

    public Kit.Button ActivateButton { get; }

    protected abstract FundController Fund { get; }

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
        float top = TopMargin + (_header == null ? 0 : _header.Size.Y + Gap);
        _fundButtonsParent.At(0, top, BodyWidth, SelectorHeight);
        top += _fundButtonsParent.Active ? SelectorHeight : 0;
        Track.Inset(0, top, 0, OfferHeight + Gap + (_footer == null ? 0 : _footer.Size.Y + Gap));
        Track.Show(Fund.GetFundStepDatas(fundIndex), GlideSeconds);
        _premiumRewards.Show(Fund.Config.GetTotalPremiumRewards(fundIndex), popIn: false, TotalTextSize);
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

    /// <summary>Puts a row of the element's height above the list.</summary>
    protected void SetHeader(Element header) => _header = Window.Body.Add(header.At(0, TopMargin, BodyWidth, header.Size.Y));

    /// <summary>Puts a row of the element's height between the list and the premium offer.</summary>
    protected void SetFooter(Element footer)
    {
        footer.Anchor = Anchor.FillBottom;
        footer.Position = new(0, OfferHeight + Gap);
        footer.Size = new(0, footer.Size.Y);
        _footer = Window.Body.Add(footer);
    }

    /// <returns>False if the premium lane is already owned.</returns>
    protected bool OnActivateFundButtonClick()
    {
        bool isOnSale = !Fund.IsPremiumUser(ActiveFundIndex);
        if (isOnSale)
        {
            OpenOffer(ActiveFundIndex);
        }

        return isOnSale;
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

    private void Claim(RewardStepData step, bool isPremium)
    {
        var rewards = Fund.TryClaimReward(ActiveFundIndex, step.index, isPremium);
        Track.Refresh(Fund.GetFundStepDatas(ActiveFundIndex));
        OnFundShown(ActiveFundIndex);
        UIManager.Instance.RewardDisplayController.DisplayRewards(rewards);
    }

    private void OnFundPurchased(int fundIndex) => SetActiveFundIndex(ActiveFundIndex, forceRefresh: true);
}
