using Game.Integration.Screens;

namespace Game.Offers.Screens;

/// <summary>Rewarded ad button that activates a blessing.</summary>
public sealed class BlessingRWAdButton() : RWAdButton(null, 72)
{
    public void Setup(Blessing blessing)
    {
        RwAdSource = blessing.RwAdSource;
        Text = VideoText;
    }
}
