using Engine;
using Game.Integration;

namespace Game.Player;

/// <summary>Adds warriors to the crowd.</summary>
public sealed class RwAddWarriorCommandConfig : RwAdCommandConfig
{
    public int WarriorAmount = 1;

    public override IRwCommand GetCommand(Element? sourceRect)
    {
        int amount = WarriorAmount;
        return new RwActionCommand(RwAdType.InLevelUpgrade, () => CrowdController.AddWarriors(amount));
    }
}
