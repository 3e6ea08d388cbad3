using Engine;
using Game.Extras;
using Game.Integration.Screens;

namespace Game.Tests.Ui;

public sealed class BannerPlaceholderTests : IDisposable
{
    private readonly Host _host = new(new HostOptions { Device = new NullDevice(1080, 1920, dpi: 480) });

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ThePlaceholderReservesSpaceOnlyWhileABannerIsShown()
    {
        var bar = new Element { Anchor = Anchor.FillBottom, Size = new(0, 190) };
        var banner = new BannerPlaceholder();
        Scenes.Add(new Canvas { Children = [bar, banner] });
        Assert.False(banner.Visible);
        banner.Init();
        Assert.True(banner.Visible);
        Assert.Equal(186 + 10, banner.ActualSize.Y);
        banner.AdjustNavigator(bar, banner.ActualSize.Y);
        Assert.Equal(196, bar.GetCorner(0).Y);
    }
}
