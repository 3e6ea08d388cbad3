/*
 * Lays out a card collection page whose numbers are fixed examples. The constructor adds the
 * header, list, shop buttons, navigation bar and a single detail dialog; the list gets its rows
 * only when OnFirstFrame calls Reload. From then on the list asks CellAt for a row by index, the
 * row maps it to three card indexes, and a tap on an owned card passes that card to the shared
 * dialog.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Tools;

/// <summary>Mock-up of a scrolling card collection. Tapping a card opens its detail dialog.</summary>
internal sealed class SampleCards : Kit.Page
{
    /// <summary>
    /// CardCount includes cards that aren't owned: indexes from _ownedCards.Length up to 19 are
    /// drawn as locked.
    /// </summary>
    private const int CardCount = 20, Columns = 3;
    private const float Gap = 12;

    /// <summary>
    /// The position in this array is the card's index in the grid and also the value that
    /// OpenedCard refers to.
    /// </summary>
    private static readonly SampleCard[] _ownedCards =
    [
        new(UIColor.Orange, "stat_critical", "Critical", "+6%", "+2%", 2, 5, 12),
        new(UIColor.Purple, "stat_clone", "Clone", "+4%", "+2%", 2, 4, 4),
        new(UIColor.Blue, "stat_income", "Income", "+60%", "+20%", 3, 4, 8),
        new(UIColor.Blue, "stat_fire_rate", "Fire rate", "+10%", "+5%", 2, 1, 4),
        new(UIColor.Green, "stat_block", "Soft blocks", "+8%", "+2%", 4, 8, 12),
        new(UIColor.Green, "stat_damage", "Damage", "+24%", "+8%", 3, 3, 8),
        new(UIColor.Grey, "stat_range", "Range", "+10%", "+2%", 5, 10, 16),
        new(UIColor.Grey, "stat_boss", "Boss damage", "+25%", "+5%", 5, 15, 16),
        new(UIColor.Grey, "stat_diamond", "Diamonds", "+5%", "+1%", 5, 16, 16),
        new(UIColor.Grey, "stat_discount", "Discount", "+3%", "+1%", 3, 2, 8),
        new(UIColor.Grey, "stat_pet", "Pet damage", "+12%", "+4%", 3, 7, 8),
    ];

    private static readonly Template<Row> _rows = new(static () => new Row());

    /// <summary>
    /// Created by the field initializer, before the constructor body runs, and shared by all rows.
    /// </summary>
    private readonly SampleCardDialog _dialog = new();
    private readonly ListView _list;

    public SampleCards()
        : base("CARDS")
    {
        var tabs = new Kit.Tabs("CARDS", "TALENTS").At(24, 138, 1032, 92);
        tabs.SetNotification(1, true);
        Add(new Kit.CurrencyPill("card_pack", "1", () => { }).At(40, 44, 230, 64));
        Add(new Kit.CurrencyPill("diamond", "850", () => { }).At(826, 44, 230, 64));
        Add(tabs);
        Add(new Kit.Text($"{"cards".SpriteName()} {_ownedCards.Length} of {CardCount} cards", 40) { Align = Anchor.Left }.At(36, 262, 600, 60));
        Add(new Kit.IconButton("info", 82).CenterAt(1014, 292));
        Add(_list = List());
        Add(Shop());
        Add(SampleHome.Navigation(selected: 2));
        Add(_dialog);
    }

    /// <summary>Index of the card whose dialog opens on the first frame.</summary>
    public int? OpenedCard { get; init; }

    protected override void OnFirstFrame()
    {
        // OpenedCard is assigned by an object initializer, which runs after the constructor, so it
        // can't be read there. It must lie within _ownedCards, 0 to 10; the index of a locked card
        // would be out of range.
        _list.Reload();
        if (OpenedCard is { } card)
        {
            _dialog.Show(_ownedCards[card]);
        }
    }

    /// <summary>Fills the space between the header and the buttons, and creates only the visible rows.</summary>
    private ListView List() => new ListView
    {
        Count = static () => (CardCount + Columns - 1) / Columns,
        SizeOf = static _ => Kit.Card.Height,
        Spacing = Gap,
        Padding = Gap,
        CellAt = (list, index) =>
        {
            // Row index 2 starts at card 6. The template provides the row, and Show fills it for
            // the requested index.
            var row = list.Cell(_rows);
            row.Show(index * Columns, _dialog);
            return row;
        },
    }.Inset(0, 334, 0, Kit.NavigationBar.RaisedHeight + 182);

    /// <summary>
    /// The buttons end 8 + 166 = 174 above the raised navigation bar. The list's bottom inset of
    /// 182 leaves 8 free above them, so change these numbers together.
    /// </summary>
    private static Element Shop() => new()
    {
        Anchor = Anchor.FillBottom,
        Size = new(0, 166),
        Position = new(0, Kit.NavigationBar.RaisedHeight + 8),
        Children =
        [
            new Kit.Button(UIColor.Green, "card_pack".SpriteName() + " 1", 62) { Caption = "1 CARD", Children = { new Kit.NotificationDot() } }.At(24, 0, 510, 166),
            new Kit.Button(UIColor.Orange, "diamond".SpriteName() + " 900", 62) { Caption = "10 CARDS" }.At(546, 0, 510, 166),
            new Kit.DiscountBadge(UIColor.Red, "-10%").CenterAt(992, 42),
        ],
    };

    private sealed class Row : Element
    {
        private readonly Kit.Card[] _cards = new Kit.Card[Columns];

        public Row()
        {
            for (int i = 0; i < Columns; i++)
            {
                // Each column starts one card width plus the gap after the one before, beginning
                // at 24.
                Add(_cards[i] = new Kit.Card().At(24 + i * (Kit.Card.Width + Gap), 0, Kit.Card.Width, Kit.Card.Height));
            }
        }

        public void Show(int first, SampleCardDialog dialog)
        {
            for (int i = 0; i < Columns; i++)
            {
                Show(_cards[i], first + i, dialog);
            }
        }

        private static void Show(Kit.Card view, int index, SampleCardDialog dialog)
        {
            // 20 cards in 3 columns round up to 7 rows, so the last row starts at index 18 and its
            // third card, index 20, is hidden. Active is written in both cases, so that a row can
            // be filled for any index.
            view.Active = index < CardCount;
            if (index >= _ownedCards.Length)
            {
                view.ShowLocked();
                return;
            }

            var card = _ownedCards[index];
            view.Show(card.Rarity, card.Icon, card.Name, card.Value, card.Level);
            view.ShowCount(card.Owned, card.Needed);
            // Captures this card, so the tap opens the right one whatever index the row shows
            // later.
            view.Clicked = () => dialog.Show(card);
        }
    }
}
