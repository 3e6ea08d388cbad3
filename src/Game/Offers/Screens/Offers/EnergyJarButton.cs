using Engine;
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

namespace Game.Offers.Screens;

[HomeWidget(HomeArea.Right, order: 3)]
public sealed class EnergyJarButton() : OfferButton<EnergyJarOffer>("jar_0", "")
{
    private const int FullJar = 3;

    protected override void UpdateView()
    {
        Caption.Text = $"{Offer.GetCollected()}/{Offer.Capacity}";
        Picture.SetSprite(Assets.Get<Sprite>($"jar_{MathF.Round(FullJar * Offer.GetCollected() / (float)Offer.Capacity)}"));
    }
}
