using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Integration.Screens;

/// <summary>The shop's daily diamonds: the first claim is free, later ones need a video.</summary>
public sealed class FreeDiamondRwButton : CountedRwButton
{
    private readonly Kit.NotificationDot _indicatorImage;

    public FreeDiamondRwButton()
        : base(RwSourcesContainer.Current.AddDiamond) =>
        Add(_indicatorImage = new Kit.NotificationDot { Anchor = Anchor.TopLeft.WithCenterPivot(), Position = new(10, -10) });

    public Label? DiamondAmountText { get; init; }

    /// <summary>Raised after every refresh: the shop's notification dot depends on this.</summary>
    public event Action? ViewUpdated;

    public bool IsUsable => !IsReachedDailyLimit;

    public override void UpdateView()
    {
        base.UpdateView();
        DiamondAmountText?.Text = $"{RwAdSource!.GetCommandConfig<RwAddDiamondCommandConfig>().DiamondAmount} FREE".Bold() + "\n" + "DIAMONDS".SizeByPercentage(70);
        _indicatorImage.Active = IsUsable;
        SetCountVisible(IsUsable);
        ShowOffer(CanClaimForFree ? "FREE" : VideoText);
        ViewUpdated?.Invoke();
    }
}
