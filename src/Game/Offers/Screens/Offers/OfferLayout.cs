using Engine;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The window of a popup that sells one thing: an <see cref="OfferBanner"/>, below it what is sold, and below that the price.</summary>
internal static class OfferLayout
{
    public const float Width = OfferBanner.Width + 80, Height = 1130;

    public static T AtOfferDetails<T>(this T element)
        where T : Element => element.At(0, 478, OfferBanner.Width, 280);

    public static T AtOfferPrice<T>(this T element)
        where T : Element => element.At(0, 786, OfferBanner.Width, 160);
}
