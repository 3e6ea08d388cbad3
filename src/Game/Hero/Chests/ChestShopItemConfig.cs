using Game.App;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Debugging;
using Game.Hero;
using Game.Integration;
using Game.Integration.Screens;
using Game.Levels;
using Game.Offers;
using Game.Offers.Screens;
using Game.Pass;
using Game.Pets;
using Game.Player;
using Game.Tutorials;
using Game.Ui;
using Engine;

namespace Game.Hero;

/// <summary>The shop entry of the hero's chests. Chests of levelled items are sold in the hero tab instead.</summary>
public sealed class ChestShopItemConfig : BaseShopItemConfig
{
    public override bool ShouldInstantiate => HeroManager.Instance.UseItemSets;

    public override bool HasNotification => ShouldInstantiate && HeroManager.Instance.IsHeroUnlocked
        && (ChestPurchase.GetKeyCount(ChestData.Common) > 0 || ChestPurchase.GetKeyCount(ChestData.Rare) > 0);
}
