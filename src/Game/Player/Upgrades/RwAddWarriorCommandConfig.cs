using Engine;
using Game.Integration;

namespace Game.Player;

/// <summary>Adds warriors to the crowd.</summary>
public sealed class RwAddWarriorCommandConfig : RwAdCommandConfig
{
    public int WarriorAmount = 1;

    public override IRwCommand GetCommand(Element? sourceRect) =>
        new RwActionCommand(RwAdType.InLevelUpgrade, () => CrowdController.AddWarriors(WarriorAmount));
}
