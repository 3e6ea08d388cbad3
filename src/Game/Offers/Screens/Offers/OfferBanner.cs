using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The picture at the top of an offer: its icon among floating decorations, over a tagline.</summary>
public sealed class OfferBanner : Kit.Showcase
{
    public const float Width = 820, Height = 430;

    public OfferBanner(UIColor color, string tagline, string icon, params string[] decorations)
        : base(Width, Height, color)
    {
        Header = Add(new OfferPopupHeader(tagline, color == UIColor.Orange ? UIColor.Red : UIColor.Orange, icon, decorations) { LocalScale = new(0.86f), HasWings = false });
        this.At(0, 26, Width, Height);
    }

    public OfferPopupHeader Header { get; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Header.Init();
    }

    protected override void OnDisabled()
    {
        Header.Exit();
        base.OnDisabled();
    }
}
