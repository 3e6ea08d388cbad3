using Game.Core;
using Game.Integration.Screens;

namespace Game.Offers.Screens;

/// <summary>Rewarded ad button that activates a blessing, and others with it if its placement grants them.</summary>
public sealed class BlessingRWAdButton() : RWAdButton(null)
{
    public void Setup(Blessing blessing)
    {
        RwAdSource = blessing.RwAdSource;
        Text = $"{"video".SpriteName()} {(RwAdSource.RWCommands.Count > 1 ? "BOTH" : "FREE")}";
    }
}
