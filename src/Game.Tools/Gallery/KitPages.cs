using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Tools;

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
            page.Add(new Kit.Tag(colors[i], $"Lv. {i}") { Anchor = Anchor.TopLeft, Position = new(x + 30, -540) });
            page.Add(new Kit.ProgressBar(colors[i], $"{i}/6", 28) { Progress = i / 6f }.At(x, 604, 164, 44));
        }

        page.Add(new Kit.Toggle().CenterAt(100, 740, 132, 72));
        page.Add(new Kit.Toggle(false).CenterAt(260, 740, 132, 72));
        page.Add(new Kit.IconButton("settings").CenterAt(420, 740));
        page.Add(new Kit.SideButton("timeline", "Timeline").CenterAt(580, 730));
        page.Add(new Kit.Button(UIColor.Green, "Coin".SpriteName() + "1.2K", 52) { Caption = "UPGRADE", Children = { new Kit.NotificationDot() } }.At(680, 680, 376, 124));
        page.Add(new Kit.CountdownRing(260) { Progress = 0.7f, Number = { Text = "4" } }.CenterAt(150, 990));
        page.Add(new Kit.VerticalProgressBar(UIColor.Blue, "time_machine", "1", "2") { Progress = 0.6f }.At(380, 880, 48, 250));
        page.Add(new Kit.Prompt("TAP TO START", 80).CenterAt(770, 900, 560, 110));
        page.Add(new Kit.Ribbon(UIColor.Orange, "REWARDS").CenterAt(770, 1060, 580, 110));
        page.Add(Texts().At(24, 1260, 1032, 640));
        return new Canvas { Children = [page] };
    }

    private static Element Texts() => new Kit.Panel("panel")
    {
        Children =
        [
            new Kit.Title("Headline 104 AVATAR", 104).CenterAt(516, 80, 980, 130),
            new Kit.Text("Gold 123,456", 90)
            {
                TextStyle = new() { Outline = 0.14f, Gradient = new(Color.FromHex("#FFF6A0"), Color.FromHex("#FF9A1D")) },
            }.CenterAt(516, 190, 980, 110),
            new Kit.Text("TAP <sprite name=\"Coin\">1.2K <b>bold</b> <i>ital</i> <s>old</s> x<sup>2</sup> <color=red>red</color> <sprite name=\"RightArrow\" tint>", 54)
                .CenterAt(516, 280, 980, 80),
            new Kit.Paragraph("Sentences on white ground that take more than one line when they are too long.").CenterAt(516, 370, 600, 100),
            new Kit.Text("A text that is far too long for its box shrinks", 54).CenterAt(516, 450, 500, 60),
            new Kit.Text("Small 26: tap and drag to play ÄÖÜ éñ", 26).CenterAt(516, 500, 980, 40),
            new Kit.Text("TURNED", 60) { LocalAngles = new Vector3(0, 0, 12) }.CenterAt(150, 560, 300, 80),
            new Kit.Text("Bottom right\n<align=left>two lines", 40) { Align = Anchor.BottomRight }.CenterAt(700, 560, 500, 110),
        ],
    };
}
