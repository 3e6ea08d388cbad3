using Engine;

namespace Game;

/// <summary>Keeps room free at the bottom of the screen for the banner of an advertisement.</summary>
public sealed class BannerPlaceholder : Image
{
    private const float HeightInDots = 62, DotsPerInch = 160;

    private readonly Element? _navigationBar;

    /// <param name="navigationBar">What stands above the banner.</param>
    public BannerPlaceholder(Element? navigationBar = null)
    {
        (_navigationBar, Pin, Color) = (navigationBar, Pin.FillBottom, Kit.Ink);
        Hide();
    }

    public float BannerUpPadding { get; set; } = 10;

    /// <summary>What the screen's edge takes away.</summary>
    public float BottomPixels { get; private set; }

    /// <summary>A banner is there.</summary>
    public void Init()
    {
        Visible = true;
        BottomPixels = Screen.SafeArea.Y;
        AdjustHeight();
    }

    public void Hide() => Visible = false;

    public void AdjustHeight() =>
        (Position, Size) = (default, Size with { Y = BottomPixels + GetBannerHeight() + BannerUpPadding });

    public void AdjustNavigator(float height)
    {
        if (_navigationBar != null)
        {
            _navigationBar.Position = _navigationBar.Position with { Y = Position.Y + height };
        }
    }

    public static float GetBannerHeight() => MathF.Round(Screen.Dpi / DotsPerInch * HeightInDots);
}
