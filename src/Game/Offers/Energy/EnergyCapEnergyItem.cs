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

namespace Game.Offers;

/// <summary>The energy that comes with a raised cap; its amount is a remote value.</summary>
public sealed class EnergyCapEnergyItem : EnergyItem
{
    public override string Caption => $"{EnergyCapOffer.Settings.InstantEnergyRewardAmount}";

    public override void Purchase()
    {
        amount = EnergyCapOffer.Settings.InstantEnergyRewardAmount;
        base.Purchase();
    }

    public override void PurchaseFree(string source)
    {
        amount = EnergyCapOffer.Settings.InstantEnergyRewardAmount;
        base.PurchaseFree(source);
    }
}
