/*
 * Makes a command that hands the configured number of warriors to whoever listens on
 * CrowdController.
 */
using Engine;

namespace Game;

/// <summary>More warriors for this run.</summary>
public sealed class RwAddWarriorCommandConfig : RwAdCommandConfig
{
    public int WarriorAmount = 1;

    public override IRwCommand GetCommand(Element? sourceRect)
    {
        // Copied so that a later change of the setting leaves this command alone.
        int amount = WarriorAmount;
        return new RwActionCommand(RwAdType.InLevelUpgrade, () => CrowdController.OnIncreaseWarriorCount?.Invoke(amount));
    }
}
