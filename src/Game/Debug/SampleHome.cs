/*
 * Builds a sample home screen that fills its parent and serves both as a model and as the
 * background of other gallery pages. The constructor stacks a top block, a bottom block, the call
 * to start and the navigation bar. Top and Bottom are pinned to their own screen edges, so on a
 * taller screen the space between them grows. All texts are fixed, and the buttons carry no game
 * logic.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>A home screen out of the kit, with made-up numbers: how all home screens should look.</summary>
internal sealed class SampleHome : Element
{
    public SampleHome()
    {
        Pin = Pin.Fill;
        Add(Top());
        Add(Bottom());
        // Both anchors are the same point, so the call keeps its size of 900 by 130 and moves with
        // the screen's height, at the fraction 0.595.
        Add(new Kit.Call("TAP TO START") { Pin = new(new(0.5f, 0.595f), new(0.5f, 0.595f), new(0.5f)), Size = new(900, 130) });
        var navigation = Add(Navigation(3));
        // Marks the entries at 1 and 4, Hero and Challenges, while 3, Home, is the chosen one.
        navigation.ShowNews(1, true);
        navigation.ShowNews(4, true);
    }

    /// <summary>
    /// Shared with the cards page, so that both show the same bar. The chosen number is the place
    /// in the list below, counted from 0; a changed order shifts the meaning of the numbers in both
    /// callers and in ShowNews.
    /// </summary>
    public static Kit.NavigationBar Navigation(int chosen)
    {
        var bar = new Kit.NavigationBar(
            ("shop", "Shop"), ("space", "Hero"), ("cards", "Cards"), ("battle", "Home"), ("challenges", "Challenges"), ("tower", "Battle"));
        bar.Show(chosen);
        return bar;
    }

    /// <summary>
    /// Coordinates count from the top of a block 720 high. The side buttons stand in two columns
    /// that mirror each other on a width of 1080 (85 and 995), 158 apart, so another one would go
    /// to 785, beyond the block.
    /// </summary>
    private static Element Top() => new()
    {
        Pin = Pin.FillTop,
        Size = new(0, 720),
        Children =
        [
            new Kit.Plate("frame_green") { Children = [new Kit.Icon("archer", 132).Middle(66, 60)] }.At(22, 24, 132, 138),
            new Kit.Tag(Tone.Blue, "27", 30).Middle(88, 158),
            new Kit.Pill("energy", () => { }) { Amount = { Text = "18/20" } }.At(178, 40, 244, 64),
            new Kit.Words("04:12", 26) { EvenDigits = true }.Around(332, 118, 120, 36),
            new Kit.Pill("coin") { Amount = { Text = "12.4K" } }.At(436, 40, 236, 64),
            new Kit.Pill("diamond", () => { }) { Amount = { Text = "850" } }.At(686, 40, 236, 64),
            new Kit.IconButton("settings", 112).Middle(1004, 74),
            new Kit.Plate("shade")
            {
                Children =
                [
                    new Kit.Icon("tower", 116).Middle(68, 64),
                    new Kit.Words("MEDIEVAL", 46) { Align = Pin.Left }.At(134, 8, 290, 58),
                    new Kit.Words("Timeline 1 · Level 7", 30) { Align = Pin.Left, Color = Kit.Pale }.At(134, 68, 290, 40),
                ],
            }.At(318, 168, 444, 132),
            new Kit.SideButton("pass", "Season") { Children = { new Kit.Dot(48) } }.Middle(85, 311),
            new Kit.SideButton("quest", "Quests").Middle(85, 469),
            new Kit.SideButton("blessing", "Blessings").Middle(85, 627),
            new Kit.SideButton("offer", "02:14:09", isGold: true).Middle(995, 311),
            new Kit.SideButton("energy_jar", "30 energy").Middle(995, 469),
            new Kit.SideButton("no_ads", "No ads").Middle(995, 627),
        ],
    };

    /// <summary>
    /// Coordinates count from the top of this block, not of the screen. The upgrades form a grid
    /// with columns 351 and rows 192 apart; the last row ends at 996, which leaves 204 of the 1200
    /// free below it for the navigation bar.
    /// </summary>
    private static Element Bottom() => new()
    {
        Pin = Pin.FillBottom,
        Size = new(0, 1200),
        Children =
        [
            new Kit.UprightBar(Tone.Blue, "time_machine", "12", "13") { Share = 0.64f }.At(42, 110, 48, 320),
            new Kit.Button(Tone.Blue)
            {
                Children = { new Kit.Icon("add_warrior", 96).Middle(72, 50), new Kit.Words(Kit.IconTag("video") + " Free", 30).Around(74, 108, 130, 40) },
            }.At(916, 410, 148, 142),
            new Kit.Plate("shade")
            {
                Children = [new Kit.Words(Kit.IconTag("battle") + " POWER 2,480", 40).At(20, 2, 360, 56), new Kit.IconButton("info", 66).Middle(418, 30)],
            }.At(316, 542, 448, 62),
            Upgrade(Tone.Blue, "stat_fire_rate", "Fire rate", "Lv. 12", "1.2K").At(19, 618, 340, 186),
            Upgrade(Tone.Purple, "stat_range", "Range", "Lv. 8", "3.6K").At(370, 618, 340, 186),
            Upgrade(Tone.Green, "stat_income", "Income", "Lv. 15", "2.1K").At(721, 618, 340, 186),
            Upgrade(Tone.Blue, "stat_time_machine", "Time machine", "Lv. 6", "980").At(19, 810, 340, 186),
            Upgrade(Tone.Purple, "stat_crowd", "Warriors", "Lv. 9", "18K", canPay: false).At(370, 810, 340, 186),
            Upgrade(Tone.Green, "evolve", "Evolve", "", "4.4K", pips: 2).At(721, 810, 340, 186),
        ],
    };

    /// <summary>
    /// Draws one upgrade tile of 340 by 186. A price that cannot be paid only turns its tag grey;
    /// the tile keeps its tone and stays a normal button. With pips at -1 there are none, while 0
    /// gives three empty ones.
    /// </summary>
    private static Kit.Button Upgrade(Tone tone, string icon, string name, string level, string price, bool canPay = true, int pips = -1)
    {
        var button = new Kit.Button(tone)
        {
            Children =
            {
                new Kit.Icon(icon, 108).Middle(66, 86),
                new Kit.Words(name, 33).Around(228, 36, 206, 44),
                new Kit.Words(level, 28) { Color = Color.Hex("#E9F4FF") }.Around(228, 76, 206, 38),
                new Kit.PriceTag(canPay ? Tone.Orange : Tone.Grey, "coin", price).At(128, 100, 198, 66),
            },
        };
        // The check on pips ends the loop before its first round when it is negative. For 2, the
        // pips at 190 and 230 are on and the one at 270 is off.
        for (int i = 0; i < 3 && pips >= 0; i++)
        {
            // The pips sit at the height of the level text, so a tile that has them passes an
            // empty level, as Evolve does.
            button.Add(new Kit.Icon(i < pips ? "pip_on" : "pip_off", 36).Middle(190 + i * 40, 78));
        }

        return button;
    }
}
