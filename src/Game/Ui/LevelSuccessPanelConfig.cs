/*
 * Holds two settings with built-in values; Init reads each from the remote configuration and
 * passes the present value as the fallback.
 */
namespace Game;

/// <summary>What the panel after a level offers.</summary>
public sealed class LevelSuccessPanelConfig
{
    public int SkipItDiamondAmount = 50;
    public bool EnableDoubleMultiplierButton = true;

    public void Init()
    {
        SkipItDiamondAmount = RemoteConfig.GetInt("skip_it_diamond_amount", SkipItDiamondAmount);
        EnableDoubleMultiplierButton = RemoteConfig.GetBool("enable_double_multiplier_button", EnableDoubleMultiplierButton);
    }
}
