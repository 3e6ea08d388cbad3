using System.Numerics;
using Engine;

namespace Game;

/// <summary>Mock-up of the home screen with every feature unlocked: the reference for its layout.</summary>
internal sealed class SampleHome : Element
{
    private SampleHome()
    {
        Pin = Pin.Fill;
        Children =
        [
            Top(),
            LeftSide(),
            RightSide(),
            new Kit.Call("TAP TO START") { Pin = Pin.At(0.5f, 0.595f) with { Pivot = new(0.5f) }, Size = new(900, 130) },
            Bottom(),
            Navigation(selected: 3),
        ];
    }

    /// <summary>Replaces the real UI over the real road. The camera frames the crowd higher, to clear the navigation bar.</summary>
    public static void Open()
    {
        UIManager.Instance.MainCanvas.Active = false;
        var player = GameManager.Instance.PlayerManager!;
        player.GetCrowdController().IncreaseWarriorCount(20);
        Scenes.Add(new Camera { LocalPosition = player.WorldPosition + new Vector3(0, 11, -14), LocalAngles = new(31, 0, 0), FieldOfView = 60 });
        Scenes.Add(new Canvas { Children = [new SampleHome()] });
    }

    public static Kit.NavigationBar Navigation(int selected)
    {
        var bar = new Kit.NavigationBar(
            ("shop", "Shop"), ("space", "Hero"), ("cards", "Cards"), ("battle", "Home"), ("challenges", "Challenges"), ("tower", "Battle"));
        bar.Show(selected);
        bar.ShowNews(1, true);
        bar.ShowNews(4, true);
        return bar;
    }

    private static Element Top() => new()
    {
        Pin = Pin.FillTop,
        Size = new(0, 300),
        Children =
        [
            new Kit.Plate("frame_green") { Children = [new Kit.Icon("archer", 112).Middle(66, 64)] }.At(22, 24, 132, 138),
            new Kit.Tag(UIColor.Blue, "27", 30).Middle(88, 160),
            new Kit.Pill("energy", "18/20", () => { }).At(186, 42, 240, 64),
            new Kit.Words("04:12", 28) { EvenDigits = true }.Around(306, 124, 120, 36),
            new Kit.Pill("coin", "12.4K").At(458, 42, 204, 64),
            new Kit.Pill("diamond", "850", () => { }).At(696, 42, 234, 64),
            new Kit.IconButton("settings").Middle(1002, 74),
            new Kit.Plate("panel_dark")
            {
                Children =
                [
                    new Kit.Icon("tower", 108).Middle(72, 66),
                    new Kit.Words("MEDIEVAL", 46).Around(280, 42, 290, 58),
                    new Kit.Words("Timeline 1 · Level 7", 30) { Color = Kit.Pale }.Around(280, 92, 290, 40),
                ],
            }.At(318, 168, 444, 132),
        ],
    };

    private static Element LeftSide() => new()
    {
        Pin = Pin.TopLeft,
        Children =
        [
            new Kit.SideButton("pass", "Season") { Children = { new Kit.Dot(48) } }.Middle(85, 311),
            new Kit.SideButton("quest", "Quests").Middle(85, 469),
            new Kit.SideButton("blessing", "Blessings").Middle(85, 627),
        ],
    };

    private static Element RightSide() => new()
    {
        Pin = Pin.TopRight,
        Children =
        [
            new Kit.SideButton("offer", "02:14:09", isGold: true).Middle(-85, 311),
            new Kit.SideButton("energy_jar", "30 energy").Middle(-85, 469),
            new Kit.SideButton("no_ads", "No ads").Middle(-85, 627),
        ],
    };

    /// <summary>The upgrade buttons, within reach of the thumb.</summary>
    private static Element Bottom() => new()
    {
        Pin = Pin.FillBottom,
        Size = new(0, 812),
        Position = new(0, Kit.NavigationBar.RaisedHeight + 8),
        Children =
        [
            new Kit.UprightBar(UIColor.Blue, "time_machine", "12", "13") { Share = 0.64f }.At(42, 10, 48, 320),
            new Kit.Button(UIColor.Blue)
            {
                Children = { new Kit.Icon("add_warrior", 96).Middle(74, 50), new Kit.Words("video".SpriteName() + " Free", 30).Around(74, 108, 130, 40) },
            }.At(916, 200, 148, 142),
            new Kit.Plate("shade")
            {
                Children = [new Kit.Words("battle".SpriteName() + " POWER 2,480", 40).At(16, 3, 356, 56), new Kit.IconButton("info", 54).Middle(412, 31)],
            }.At(316, 354, 448, 62),
            Upgrade(UIColor.Blue, "stat_fire_rate", "Fire rate", "Lv. 12", "1.2K").At(22, 432, 340, 186),
            Upgrade(UIColor.Purple, "stat_range", "Range", "Lv. 8", "3.6K").At(370, 432, 340, 186),
            Upgrade(UIColor.Green, "stat_income", "Income", "Lv. 15", "2.1K").At(718, 432, 340, 186),
            Upgrade(UIColor.Blue, "stat_time_machine", "Time machine", "Lv. 6", "980").At(22, 626, 340, 186),
            Upgrade(UIColor.Purple, "stat_crowd", "Warriors", "Lv. 9", "18K", canAfford: false).At(370, 626, 340, 186),
            Upgrade(UIColor.Green, "evolve", "Evolve", Pips(2, 3), "4.4K").At(718, 626, 340, 186),
        ],
    };

    private static Kit.PricedButton Upgrade(UIColor color, string icon, string name, string level, string price, bool canAfford = true)
    {
        var button = new Kit.PricedButton(color, icon, name) { LevelLabel = { Text = level } };
        button.PriceTag.Show(canAfford ? UIColor.Orange : UIColor.Grey, "coin".SpriteName() + price);
        return button;
    }

    private static string Pips(int reached, int total) =>
        string.Concat(Enumerable.Range(0, total).Select(index => (index < reached ? "pip_on" : "pip_off").SpriteName()));
}
