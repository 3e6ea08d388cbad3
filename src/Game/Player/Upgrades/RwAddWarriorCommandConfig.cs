using Engine;
using Game.Integration;

namespace Game.Player;

/// <summary>Adds warriors to the crowd, and to those of the following runs.</summary>
public sealed class RwAddWarriorCommandConfig : RwAdCommandConfig
{
    public int WarriorAmount = 1;

    /// <summary>For how many runs they stay.</summary>
    public int Runs = 1;

    public override IRwCommand GetCommand(Element? sourceRect)
    {
        int amount = WarriorAmount;
        return new RwActionCommand(RwAdType.InLevelUpgrade, () => CrowdController.AddWarriors(amount));
    }
}
