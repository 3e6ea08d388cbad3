/*
 * Makes a command that has one of two hero chest controllers collect the configured chest.
 */
using Engine;
using Game.App;
using Game.Hero;

namespace Game.Integration;

/// <summary>Opens a chest. The chest controller displays the contents.</summary>
public sealed class RwCommonChestCommandConfig : RwAdCommandConfig
{
    public ChestData ChestData = null!;

    public override IRwCommand GetCommand(Element? sourceRect) => new RwActionCommand(RwAdType.Reward, Open);

    private void Open()
    {
        var hero = HeroManager.Instance;
        // Read when the command runs, not when it is made, so the setting in force at payout picks
        // the controller.
        bool useItemSets = ConfigurationManager.Instance.ConfigurationSO.UseItemSetsRemoteConfig.UseItemSets;
        (useItemSets ? hero.ChestV2Controller : hero.ChestController).CollectItems(ChestData);
    }
}
