using Engine;
using Game.Ui;

namespace Game.Integration.Screens;

/// <summary>The house ad shown as a banner: one slide's text in the space that <see cref="BannerPlaceholder"/> keeps free. It takes no input.</summary>
public sealed class HouseBanner : Kit.Panel
{
    private readonly Kit.Text _text = new(size: 40) { Anchor = Anchor.Fill, Size = new(-60, 0) };
    private int _slide;

    public HouseBanner()
        : base("row_gold")
    {
        Anchor = Anchor.FillBottom;
        HitTest = HitTestMode.None;
        Add(_text);
    }

    /// <summary>Presents the next slide.</summary>
    public void Show()
    {
        var slides = HouseAds.Current.Slides;
        var slide = slides[_slide++ % slides.Count];
        _text.Text = $"{slide.Title}: {slide.Text}";
        Size = new(0, BannerPlaceholder.GetBannerHeight());
        Position = new(0, Screen.SafeArea.Y);
        Active = true;
    }
}
