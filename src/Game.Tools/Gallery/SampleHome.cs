/*
 * Draws a home screen from fixed example values over a running game. Open is the only way in: it
 * hides the real canvas, enlarges the crowd, and adds a camera and a canvas holding one
 * SampleHome. The private constructor assembles the screen from static builders for its top, sides
 * and bottom. Navigation is public because the card collection uses the same bar with another tab
 * selected.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Ui;

namespace Game.Tools;

/// <summary>Mock-up of the home screen with every feature unlocked: the reference for its layout.</summary>
internal sealed class SampleHome : Element
{
    private SampleHome()
    {
        Anchor = Anchor.Fill;
        Children =
        [
            Top(),
            LeftSide(),
            RightSide(),
            new Kit.Prompt("TAP TO START") { Anchor = Anchor.At(0.5f, 0.595f) with { Pivot = new(0.5f) }, Size = new(900, 130) },
            Bottom(),
            Navigation(selected: 3),
        ];
    }

    /// <summary>Replaces the real UI over the real road. The camera frames the crowd higher, to clear the navigation bar.</summary>
    public static void Open()
    {
        // Only the main canvas is switched off; the road and the crowd stay in view behind the
        // mock-up.
        UIManager.Instance.MainCanvas.Active = false;
        var player = GameManager.Instance.PlayerManager!;
        player.GetCrowdController().IncreaseWarriorCount(20);
        // The position is computed once from where the player stands now: 11 above and 14 behind,
        // tilted down by 31 degrees. The camera doesn't follow the player afterwards.
        Scenes.Add(new Camera { LocalPosition = player.WorldPosition + new Vector3(0, 11, -14), LocalAngles = new(31, 0, 0), FieldOfView = 60 });
        Scenes.Add(new Canvas { Children = [new SampleHome()] });
    }

    public static Kit.NavigationBar Navigation(int selected)
    {
        // The order of the entries defines the indexes used below and by callers: 2 is Cards and 3
        // is Home. Inserting an entry shifts the selected tab on both pages as well as the two
        // notifications.
        var bar = new Kit.NavigationBar(
            ("shop", "Shop"), ("space", "Hero"), ("cards", "Cards"), ("battle", "Home"), ("challenges", "Challenges"), ("tower", "Battle"));
        bar.SetSelected(selected);
        // Index 1 is Hero and index 4 is Challenges.
        bar.SetNotification(1, true);
        bar.SetNotification(4, true);
        return bar;
    }

    /// <summary>
    /// Children are placed from the top left of a strip 300 high that spans the full width. The
    /// lowest panel starts at 168 and is 132 high, so it ends exactly at the strip's edge.
    /// </summary>
    private static Element Top() => new()
    {
        Anchor = Anchor.FillTop,
        Size = new(0, 300),
        Children =
        [
            new Kit.Panel("frame_green") { Children = [new Kit.Icon("archer", 112).CenterAt(66, 64)] }.At(22, 24, 132, 138),
            new Kit.Tag(UIColor.Blue, "27", 30).CenterAt(88, 160),
            new Kit.CurrencyPill("energy", "18/20", () => { }).At(186, 42, 240, 64),
            new Kit.Text("04:12", 28) { TabularDigits = true }.CenterAt(306, 124, 120, 36),
            new Kit.CurrencyPill("coin", "12.4K").At(458, 42, 204, 64),
            new Kit.CurrencyPill("diamond", "850", () => { }).At(696, 42, 234, 64),
            new Kit.IconButton("settings").CenterAt(1002, 74),
            new Kit.Panel("panel_dark")
            {
                Children =
                [
                    new Kit.Icon("tower", 108).CenterAt(72, 66),
                    new Kit.Text("MEDIEVAL", 46).CenterAt(280, 42, 290, 58),
                    new Kit.Text("Timeline 1 · Level 7", 30) { Color = Kit.PaleBlue }.CenterAt(280, 92, 290, 40),
                ],
            }.At(318, 168, 444, 132),
        ],
    };

    /// <summary>
    /// The buttons are 158 apart, and RightSide repeats the same heights, so both columns line up.
    /// </summary>
    private static Element LeftSide() => new()
    {
        Anchor = Anchor.TopLeft,
        Children =
        [
            new Kit.SideButton("pass", "Season") { Children = { new Kit.NotificationDot(48) } }.CenterAt(85, 311),
            new Kit.SideButton("quest", "Quests").CenterAt(85, 469),
            new Kit.SideButton("blessing", "Blessings").CenterAt(85, 627),
        ],
    };

    /// <summary>
    /// Offsets count from the right edge here, so X is negative: -85 mirrors the 85 of LeftSide.
    /// </summary>
    private static Element RightSide() => new()
    {
        Anchor = Anchor.TopRight,
        Children =
        [
            new Kit.SideButton("offer", "02:14:09", isGold: true).CenterAt(-85, 311),
            new Kit.SideButton("energy_jar", "30 energy").CenterAt(-85, 469),
            new Kit.SideButton("no_ads", "No ads").CenterAt(-85, 627),
        ],
    };

    /// <summary>The upgrade buttons, within reach of the thumb.</summary>
    private static Element Bottom() => new()
    {
        Anchor = Anchor.FillBottom,
        Size = new(0, 812),
        Position = new(0, Kit.NavigationBar.RaisedHeight + 8),
        Children =
        [
            new Kit.VerticalProgressBar(UIColor.Blue, "time_machine", "12", "13") { Progress = 0.64f }.At(42, 10, 48, 320),
            new Kit.Button(UIColor.Blue)
            {
                Children = { new Kit.Icon("add_warrior", 96).CenterAt(74, 50), new Kit.Text("video".SpriteName() + " Free", 30).CenterAt(74, 108, 130, 40) },
            }.At(916, 200, 148, 142),
            new Kit.Panel("shade")
            {
                Children = [new Kit.Text("battle".SpriteName() + " POWER 2,480", 40).At(16, 3, 356, 56), new Kit.IconButton("info", 54).CenterAt(412, 31)],
            }.At(316, 354, 448, 62),
            Upgrade(UIColor.Blue, "stat_fire_rate", "Fire rate", "Lv. 12", "1.2K").At(22, 432, 340, 186),
            Upgrade(UIColor.Purple, "stat_range", "Range", "Lv. 8", "3.6K").At(370, 432, 340, 186),
            Upgrade(UIColor.Green, "stat_income", "Income", "Lv. 15", "2.1K").At(718, 432, 340, 186),
            Upgrade(UIColor.Blue, "stat_time_machine", "Time machine", "Lv. 6", "980").At(22, 626, 340, 186),
            Upgrade(UIColor.Purple, "stat_crowd", "Warriors", "Lv. 9", "18K", canAfford: false).At(370, 626, 340, 186),
            Upgrade(UIColor.Green, "evolve", "Evolve", Pips(2, 3), "4.4K").At(718, 626, 340, 186),
        ],
    };

    /// <summary>
    /// The level is free text: five buttons pass a level such as "Lv. 12", while Evolve passes a
    /// row of pips. When canAfford is false only the price tag changes, from orange to grey; the
    /// button keeps its own colour.
    /// </summary>
    private static Kit.PricedButton Upgrade(UIColor color, string icon, string name, string level, string price, bool canAfford = true)
    {
        // The nested initializer sets Text on the label that the button already has, and doesn't
        // create a new label.
        var button = new Kit.PricedButton(color, icon, name) { LevelLabel = { Text = level } };
        button.PriceTag.Show(canAfford ? UIColor.Orange : UIColor.Grey, "coin".SpriteName() + price);
        return button;
    }

    /// <summary>
    /// Joins one sprite per step: Pips(2, 3) gives two lit pips and one unlit. A total of zero
    /// gives an empty string.
    /// </summary>
    private static string Pips(int reached, int total) =>
        string.Concat(Enumerable.Range(0, total).Select(index => (index < reached ? "pip_on" : "pip_off").SpriteName()));
}
