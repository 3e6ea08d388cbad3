using Engine;
using Game.Levels.Screens;

namespace Game.Offers.Screens;

[HomeWidget(HomeArea.Right, order: 3)]
public sealed class EnergyJarButton() : OfferButton<EnergyJarOffer>("jar_0", "")
{
    private const int FullJar = 3;

    protected override void UpdateView()
    {
        Caption.Text = $"{Offer.GetCollected()}/{Offer.Capacity}";
        IconView.SetSprite(Assets.Get<Sprite>($"jar_{MathF.Round(FullJar * Offer.GetCollected() / (float)Offer.Capacity)}"));
    }
}
