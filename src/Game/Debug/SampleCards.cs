/*
 * Builds a sample of the cards page: counters, tabs and a count on top, a scrolling grid in the
 * middle, buy buttons and the navigation bar below. The constructor puts the parts together; List
 * turns the fixed table into tiles through Card and ends with an empty slot. Nothing here reads
 * the player's data, so the page looks the same on each run.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>A page with a list of cards out of the kit, with made-up numbers.</summary>
internal sealed class SampleCards : Kit.Page
{
    private const int Columns = 3;

    /// <summary>
    /// Have and Needed are chosen to show different fills; Clone, with 4 of 4, is the one full
    /// card. Needed must not be 0, as Card divides by it.
    /// </summary>
    private static readonly (Tone Tone, string Icon, string Name, string Value, int Level, int Have, int Needed)[] cards =
    [
        (Tone.Orange, "stat_critical", "Critical", "+6%", 2, 5, 12), (Tone.Purple, "stat_clone", "Clone", "+4%", 2, 4, 4),
        (Tone.Blue, "stat_income", "Income", "+60%", 3, 4, 8), (Tone.Blue, "stat_fire_rate", "Fire rate", "+10%", 2, 1, 4),
        (Tone.Green, "stat_block", "Soft blocks", "+8%", 4, 8, 12), (Tone.Green, "stat_damage", "Damage", "+24%", 3, 3, 8),
        (Tone.Grey, "stat_range", "Range", "+10%", 5, 10, 16), (Tone.Grey, "stat_damage", "Damage", "+25%", 5, 15, 16),
    ];

    public SampleCards()
        : base("CARDS")
    {
        Add(new Kit.Pill("card_pack", () => { }) { Amount = { Text = "1" } }.At(30, 44, 240, 64));
        Add(new Kit.Pill("diamond", () => { }) { Amount = { Text = "850" } }.At(810, 44, 240, 64));
        Add(new Kit.Tabs("CARDS", "TALENTS").At(24, 138, 1032, 92)).ShowNews(1, true);
        Add(new Kit.Words(Kit.IconTag("cards") + " 11 of 20 cards", 40) { Align = Pin.Left }.At(64, 262, 600, 60));
        Add(new Kit.IconButton("info", 82).Middle(1002, 292));
        Add(List());
        Add(Buy());
        // Index 2 is the cards entry of the bar that SampleHome defines, so a new order there has
        // to be followed here.
        Add(SampleHome.Navigation(2));
    }

    /// <summary>The list takes what room there is between the line above and the buttons below.</summary>
    private static ScrollView List()
    {
        // The insets leave 12 free on both sides: the line above ends at 322, and the buy panel is
        // 380 high against an inset of 392.
        var list = new ScrollView { Vertical = true, Clips = true }.Inside(0, 334, 0, 392);
        // Three cells of 336 and two gaps of 12 make 1032, the width of the tabs above. Change the
        // cell, the gap or the number of columns together.
        list.Content.Layout = new Engine.Grid { Cell = new(336, 378), Spacing = new(12, 14), Columns = Columns, Padding = new(24, 12, 24, 12) };
        foreach (var card in cards)
        {
            list.Content.Add(Card(card.Tone, card.Icon, card.Name, card.Value, card.Level, card.Have, card.Needed));
        }

        // Added after the eight cards, so it takes the ninth cell and completes the third row.
        list.Content.Add(new Kit.Plate("slot")
        {
            Children =
            [
                new Kit.Icon("lock", 130) { Alpha = 0.85f }.Middle(168, 160),
                new Kit.Words("Not found yet", 36) { Color = Color.Hex("#B9D2FF") }.Around(168, 290, 300, 50),
            ],
        });
        return list;
    }

    /// <summary>
    /// Positions inside are relative to the tile and fit the grid's cell of 336 by 378: 168 is the
    /// middle across.
    /// </summary>
    private static Kit.Pressable Card(Tone tone, string icon, string name, string value, int level, int have, int needed)
    {
        // Decides both the bar's tone and the arrow. At 4/4 the bar is green with an arrow; at
        // 5/12 it is blue and about 0.42 full, the cast to float keeping the share from becoming
        // 0.
        bool isFull = have >= needed;
        var card = new Kit.Pressable
        {
            Sprite = Kit.Piece("card", tone),
            Children =
            {
                new Kit.Glow(270, 0.6f).Middle(168, 146),
                new Kit.Icon(icon, 144).Middle(168, 134),
                new Kit.Words($"Lv. {level}", 32).Around(168, 36, 200, 42),
                new Kit.Words(value, 54) { Color = Kit.Gold }.Around(168, 232, 290, 70),
                new Kit.Words(name, 36).Around(168, 282, 290, 48),
                new Kit.Bar(isFull ? Tone.Green : Tone.Blue, $"{have}/{needed}", 27) { Share = have / (float)needed }.At(26, 316, 284, 40),
            },
        };
        if (isFull)
        {
            card.Add(new Kit.Icon("arrow_up", 66).Middle(302, 326));
        }

        return card;
    }

    /// <summary>
    /// Two buttons of 510 with a gap of 12 span the same 1032 as the grid. The burst comes last and
    /// is centred on the top edge of the second button.
    /// </summary>
    private static Element Buy() => new()
    {
        Pin = Pin.FillBottom,
        Size = new(0, 380),
        Children =
        [
            new Kit.PriceButton(Tone.Green, "card_pack", " 1", 62) { Note = "1 CARD", Children = { new Kit.Dot() } }.At(24, 0, 510, 166),
            new Kit.PriceButton(Tone.Orange, "diamond", " 900", 62) { Note = "10 CARDS" }.At(546, 0, 510, 166),
            new Kit.Burst(Tone.Red, "-10%", size: 128).Middle(1004, 0),
        ],
    };
}
