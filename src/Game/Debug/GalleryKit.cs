/*
 * Lays out one page that shows the kit's pieces side by side, in each tone and in states such as
 * off, locked or full, so that a change to the kit can be checked at a glance. Parts draws a
 * column for each tone, then the cards and controls below, and Texts fills the panel at the bottom
 * with text samples. The positions are fixed numbers, so a taller piece has to move the ones under
 * it.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>The parts of the screens, to be looked at together.</summary>
internal static class GalleryKit
{
    public static SceneObject Parts()
    {
        var page = new Kit.Page("PIECES");
        foreach (var tone in Enum.GetValues<Tone>())
        {
            // Columns are 164 wide with a gap of 10: tone 0 starts at 24, tone 1 at 198.
            float x = 24 + (int)tone * 174;
            page.Add(new Kit.Button(tone, "Go").At(x, 150, 164, 100));
            page.Add(new Kit.Button(tone, "Off") { Interactable = false }.At(x, 262, 164, 80));
            page.Add(new Kit.RewardView(tone, "Coin", $"{(int)tone + 1},200", 164).At(x, 354, 164, 170));
            // Pinned by hand instead of with At; 540 falls into the gap between the reward view,
            // which ends at 524, and the bar, which begins at 604.
            page.Add(new Kit.Tag(tone, "Lv. " + (int)tone) { Pin = Pin.TopLeft, Position = new(x + 30, -540) });
            var bar = page.Add(new Kit.Bar(tone, $"{(int)tone}/6", 28).At(x, 604, 164, 44));
            // The float divisor matters, as whole numbers would round down to 0: tone 3 reads
            // "3/6" and fills half.
            bar.Share = (int)tone / 6f;
        }

        var card = new Kit.Card(Tone.Orange, "Pet_Dragon", "Dragon") { Used = true }.At(24, 670, 252, 324);
        // A complete set here and 3 of 10 on the locked card show both looks of the piece count.
        card.ShowPieces(5, 5);
        var unknown = new Kit.Card(Tone.Grey, "Pet_Owl", "A very long name") { Locked = true }.At(290, 670, 252, 324);
        unknown.ShowPieces(3, 10);
        page.Add(card);
        page.Add(unknown);
        page.Add(new Kit.Pill("Coin", () => { }) { Amount = { Text = "12.4K" } }.At(580, 690, 240, 64));
        page.Add(new Kit.Pill("DiamondPurple") { Amount = { Text = "850" } }.At(840, 690, 216, 64));
        page.Add(new Kit.Toggle().Around(650, 810, 132, 72));
        page.Add(new Kit.Toggle(false).Around(820, 810, 132, 72));
        page.Add(new Kit.PriceButton(Tone.Green, "Coin", "1.2K", 52) { Note = "UPGRADE", Children = { new Kit.Dot() } }.At(580, 870, 476, 124));
        page.Add(new Kit.Tabs("HERO", "PETS", "CHAMPIONS").At(24, 1010, 1032, 92));
        page.Add(new Kit.Ribbon(Tone.Orange, "REWARDS").Around(540, 1180, 820, 132));
        page.Add(Texts().At(24, 1260, 1032, 640));
        return new Canvas { Children = [page] };
    }

    /// <summary>
    /// Each line tries one thing the text has to cope with: gradient and outline, inline icons and
    /// tags, wrapping, shrinking to fit, accented letters, rotation, and an alignment tag that
    /// overrides the one of the element.
    /// </summary>
    private static Element Texts() => new Kit.Plate("panel")
    {
        Children =
        [
            new Kit.Title("Headline 104 AVATAR", 104).Around(516, 80, 980, 130),
            new Kit.Words("Gold 123,456", 90) { Look = new() { Outline = 0.14f, Gradient = new(Color.Hex("#FFF6A0"), Color.Hex("#FF9A1D")) } }.Around(516, 190, 980, 110),
            new Kit.Words("TAP <sprite name=\"Coin\">1.2K <b>bold</b> <i>ital</i> <s>old</s> x<sup>2</sup> <color=red>red</color> <sprite name=\"RightArrow\" tint>", 54).Around(516, 280, 980, 80),
            new Kit.Sentence("Sentences on white ground that take more than one line when they are too long.").Around(516, 370, 600, 100),
            new Kit.Words("A text that is far too long for its place shrinks", 54).Around(516, 450, 500, 60),
            new Kit.Words("Small 26: tap and drag to play ÄÖÜ éñ", 26).Around(516, 500, 980, 40),
            new Kit.Words("TURNED", 60) { LocalAngles = new Vector3(0, 0, 12) }.Around(150, 560, 300, 80),
            new Kit.Words("Bottom right\n<align=left>two lines", 40) { Align = Pin.BottomRight }.Around(700, 560, 500, 110),
        ],
    };
}
