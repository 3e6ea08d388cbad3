using Engine;
using Game.Integration;

namespace Game.Hero;

/// <summary>Opens a chest. The chest controller displays the contents.</summary>
public sealed class RwCommonChestCommandConfig : RwAdCommandConfig
{
    public ChestData ChestData = null!;

    public override IRwCommand GetCommand(Element? sourceRect) => new RwActionCommand(RwAdType.Reward, Open);

    private void Open()
    {
        var hero = HeroManager.Instance;
        if (hero.UseItemSets)
        {
            hero.ChestV2Controller.CollectItems(ChestData);
        }
        else
        {
            hero.ChestController.CollectItems(ChestData);
        }
    }
}
