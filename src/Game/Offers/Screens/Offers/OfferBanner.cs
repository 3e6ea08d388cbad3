using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The picture at the top of an offer: its icon among floating decorations.</summary>
public sealed class OfferBanner : Kit.Showcase
{
    public const float Width = 820, Height = 360;

    /// <param name="hasWings">True for wings at the icon's sides.</param>
    public OfferBanner(UIColor color, string icon, string[] decorations, bool hasWings = false)
        : base(Width, Height, color)
    {
        Header = Add(new OfferPopupHeader("", color, icon, decorations) { LocalScale = new(0.86f), Position = new(0, -50), HasWings = hasWings });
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
