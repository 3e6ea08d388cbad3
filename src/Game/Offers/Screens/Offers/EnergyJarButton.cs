using Engine;
using Game.Core;
using Game.Screens;

namespace Game.Offers.Screens;

[HomeWidget(HomeArea.Right, order: 3)]
public sealed class EnergyJarButton() : OfferButton<EnergyJarOffer>("jar_0")
{
    private const int FullJar = 3;

    protected override void UpdateView()
    {
        Caption.Text = RecurringText.Of($"{Offer.GetCollected()}/{Offer.Capacity}");
        IconView.SetSprite(Assets.Get<Sprite>(RecurringText.Of($"jar_{MathF.Round(FullJar * Offer.GetCollected() / (float)Offer.Capacity)}")));
    }
}
