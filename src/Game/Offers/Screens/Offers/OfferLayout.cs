using Engine;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The window of a popup that sells one thing: an <see cref="OfferBanner"/>, below it what is sold, and below that the price.</summary>
internal static class OfferLayout
{
    public const float Width = OfferBanner.Width + 80, Height = OfferBanner.Height + 392 + DetailsStep;

    /// <summary>From the top of what is sold down to the price.</summary>
    public const float DetailsStep = 308;

    public static T AtOfferDetails<T>(this T element)
        where T : Element => element.At(0, OfferBanner.Height + 48, OfferBanner.Width, 280);

    public static T AtOfferPrice<T>(this T element)
        where T : Element => element.At(0, OfferBanner.Height + 48 + DetailsStep, OfferBanner.Width, 160);
}
