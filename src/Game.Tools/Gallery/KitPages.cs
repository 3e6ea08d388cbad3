using System.Numerics;
using Engine;

namespace Game;

/// <summary>The widgets of the UI kit on one page.</summary>
internal sealed class KitPages : IGalleryPages
{
    public IEnumerable<GalleryPage> Pages =>
    [
        new("kit") { Standalone = Widgets },
    ];

    private static SceneObject Widgets()
    {
        var page = new Kit.Page("UI KIT");
        var colors = Enum.GetValues<UIColor>().Where(static color => color != UIColor.Unset).ToList();
        for (int i = 0; i < colors.Count; i++)
        {
            float x = 24 + i * 174;
            page.Add(new Kit.Button(colors[i], "Go").At(x, 150, 164, 100));
            page.Add(new Kit.Button(colors[i], "Off") { Interactable = false }.At(x, 262, 164, 80));
            page.Add(new Kit.RewardView(colors[i], "Coin", $"{i + 1},200", 164).At(x, 354, 164, 170));
            page.Add(new Kit.Tag(colors[i], $"Lv. {i}") { Pin = Pin.TopLeft, Position = new(x + 30, -540) });
            page.Add(new Kit.Bar(colors[i], $"{i}/6", 28) { Share = i / 6f }.At(x, 604, 164, 44));
        }

        page.Add(new Kit.Toggle().Around(100, 740, 132, 72));
        page.Add(new Kit.Toggle(false).Around(260, 740, 132, 72));
        page.Add(new Kit.IconButton("settings").Middle(420, 740));
        page.Add(new Kit.SideButton("timeline", "Timeline").Middle(580, 730));
        page.Add(new Kit.Button(UIColor.Green, "Coin".SpriteName() + "1.2K", 52) { Note = "UPGRADE", Children = { new Kit.Dot() } }.At(680, 680, 376, 124));
        page.Add(new Kit.Countdown(260) { Share = 0.7f, Number = { Text = "4" } }.Middle(150, 990));
        page.Add(new Kit.UprightBar(UIColor.Blue, "time_machine", "1", "2") { Share = 0.6f }.At(380, 880, 48, 250));
        page.Add(new Kit.Call("TAP TO START", 80).Around(770, 900, 560, 110));
        page.Add(new Kit.Ribbon(UIColor.Orange, "REWARDS").Around(770, 1060, 580, 110));
        page.Add(Texts().At(24, 1260, 1032, 640));
        return new Canvas { Children = [page] };
    }

    private static Element Texts() => new Kit.Plate("panel")
    {
        Children =
        [
            new Kit.Title("Headline 104 AVATAR", 104).Around(516, 80, 980, 130),
            new Kit.Words("Gold 123,456", 90) { Look = new() { Outline = 0.14f, Gradient = new(Color.Hex("#FFF6A0"), Color.Hex("#FF9A1D")) } }.Around(516, 190, 980, 110),
            new Kit.Words("TAP <sprite name=\"Coin\">1.2K <b>bold</b> <i>ital</i> <s>old</s> x<sup>2</sup> <color=red>red</color> <sprite name=\"RightArrow\" tint>", 54).Around(516, 280, 980, 80),
            new Kit.Sentence("Sentences on white ground that take more than one line when they are too long.").Around(516, 370, 600, 100),
            new Kit.Words("A text that is far too long for its box shrinks", 54).Around(516, 450, 500, 60),
            new Kit.Words("Small 26: tap and drag to play ÄÖÜ éñ", 26).Around(516, 500, 980, 40),
            new Kit.Words("TURNED", 60) { LocalAngles = new Vector3(0, 0, 12) }.Around(150, 560, 300, 80),
            new Kit.Words("Bottom right\n<align=left>two lines", 40) { Align = Pin.BottomRight }.Around(700, 560, 500, 110),
        ],
    };
}
