using Engine;

namespace Game;

/// <summary>Diamonds in the shop: the first of the day for nothing, then some for videos.</summary>
public sealed class FreeDiamondRwButton : CountedRwButton
{
    private readonly Kit.Dot _indicatorImage;

    public FreeDiamondRwButton()
        : base(RwSourcesContainer.Current.AddDiamond) =>
        Add(_indicatorImage = new Kit.Dot { Pin = Pin.TopLeft with { Pivot = new(0.5f) }, Position = new(10, -10) });

    /// <summary>Shows how many diamonds, if the screen wants that.</summary>
    public Label? DiamondAmountText { get; init; }

    /// <summary>Raised after every refresh, pressed or not: the shop's own sign for news depends on it.</summary>
    public Action? OnClicked { get; set; }

    public bool IsUsable => !IsReachedDailyLimit;

    public override void UpdateView()
    {
        base.UpdateView();
        DiamondAmountText?.Text = $"{RwAdSource!.Command<RwAddDiamondCommandConfig>().DiamondAmount} FREE".Bold() + "\n" + "DIAMONDS".SizeByPercentage(70);
        _indicatorImage.Active = IsUsable;
        ShowCount(IsUsable);
        if (!IsUsable)
        {
            ShowClosed();
        }
        else
        {
            ShowOpen(CanClaimForFree ? "Free" : $"{"video".SpriteName()} Free");
        }

        OnClicked?.Invoke();
    }
}
