/*
 * Builds a sample of the dialog for a player who has run out of energy: the current state, a video
 * offer and two offers for money. Everything goes into the body of one kit window, and the amounts
 * and prices are plain text with no purchase behind them.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>A dialog out of the kit, with made-up numbers.</summary>
internal sealed class SampleEnergy : DialogBase
{
    public SampleEnergy()
        : this(new Kit.Window("OUT OF ENERGY", Tone.Orange, 900, 1120))
    {
    }

    /// <summary>
    /// Takes the window as a parameter because the base constructor needs it and the body is filled
    /// afterwards; the public constructor creates it just once for both.
    /// </summary>
    private SampleEnergy(Kit.Window window)
        : base(window)
    {
        window.Body.Add(State().At(0, 30, 820, 330));
        window.Body.Add(new Kit.Button(Tone.Blue, $"{Kit.IconTag("video")} +5 energy {Kit.IconTag("energy")}", 58).At(0, 392, 820, 148));
        window.Body.Add(new Kit.Sentence("2 of 3 left today", 30).Around(410, 566, 600, 44));
        window.Body.Add(Offer("energy", 130, "15", "$0.99").At(0, 604, 396, 344));
        // Two offers of 396 and a gap of 28 fill the body's width of 820.
        window.Body.Add(Offer("energy_jar", 168, "60", "$2.99").At(424, 604, 396, 344));
        window.Body.Add(new Kit.Burst(Tone.Red, "+33%", "MORE").Middle(810, 610));
    }

    /// <summary>
    /// Clips because the rays, 420 in size and centred at 165, reach past the panel's height of
    /// 330.
    /// </summary>
    private static Kit.Plate State() => new("inset")
    {
        Clips = true,
        Children =
        [
            new Kit.Rays(420, 0.8f).Middle(200, 165),
            new Kit.Icon("energy_jar", 270).Middle(200, 160),
            new Kit.Words("0/20", 92) { Color = Kit.Gold }.Around(560, 80, 400, 120),
            new Kit.Sentence("Next energy in").Around(560, 166, 400, 46),
            new Kit.Words("04:12", 66) { EvenDigits = true }.Around(560, 226, 400, 86),
        ],
    };

    /// <summary>
    /// The size applies to the icon alone, so the jar can look bigger than the single energy while
    /// both cards keep one layout.
    /// </summary>
    private static Kit.Plate Offer(string icon, float size, string amount, string price) => new("row")
    {
        Children =
        [
            new Kit.Glow(250, 0.9f).Middle(198, 96),
            new Kit.Icon(icon, size).Middle(130, 108),
            new Kit.Words(amount, 84) { Color = Kit.Gold }.Around(278, 108, 200, 110),
            new Kit.Button(Tone.Green, price, 52).At(28, 210, 340, 108),
        ],
    };
}
