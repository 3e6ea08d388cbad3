using Engine;
using Game.Ui;

namespace Game.Integration.Screens;

/// <summary>Reserves space at the bottom of the screen for the banner ad.</summary>
public sealed class BannerPlaceholder : Image
{
    private const float HeightInDp = 62, DotsPerInch = 160;

    public BannerPlaceholder()
    {
        Anchor = Anchor.FillBottom;
        Color = Kit.Outline;
        Hide();
    }

    public float BannerUpPadding { get; set; } = 10;

    /// <summary>Bottom inset of the screen's safe area.</summary>
    public float BottomPixels { get; private set; }

    /// <summary>Called when a banner is shown.</summary>
    public void Init()
    {
        Visible = true;
        BottomPixels = Screen.SafeArea.Y;
        AdjustHeight();
    }

    public void Hide() => Visible = false;

    public void AdjustHeight()
    {
        Position = default;
        Size = Size with { Y = BottomPixels + GetBannerHeight() + BannerUpPadding };
    }

    public static float GetBannerHeight() => MathF.Round(Screen.Dpi / DotsPerInch * HeightInDp);
}
