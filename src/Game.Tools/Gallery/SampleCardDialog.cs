/*
 * Shows one example card in a window that is reused for each card. Show replaces the window's
 * content, title and colour and then calls Init, so one instance can serve a whole collection.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Tools;

/// <summary>Mock-up of a card's detail dialog: the reference for how dialogs should look.</summary>
internal sealed class SampleCardDialog : DialogBase
{
    private readonly Kit.Window _window;
    private Element? _content;

    /// <summary>
    /// Chains to the private constructor so that the same window reaches both the base class and
    /// the _window field.
    /// </summary>
    public SampleCardDialog()
        : this(new Kit.Window("", UIColor.Blue, 900, 1000))
    {
    }

    private SampleCardDialog(Kit.Window window)
        : base(window) => _window = window;

    public void Show(SampleCard card)
    {
        // Without this, a second call would stack its content on top of the first card's. On the
        // first call there is nothing to destroy.
        _content?.Destroy();
        _content = _window.Body.Add(Content(card));
        _window.Title.Text = card.Name.ToUpperInvariant();
        _window.ColorVariant = card.Rarity;
        Init();
    }

    private Element Content(SampleCard card)
    {
        // Having exactly enough counts: 4 of 4 gives a green bar and an enabled look, while 5 of
        // 12 gives a blue bar filled to about 0.42.
        bool canLevelUp = card.Owned >= card.Needed;
        return new Element
        {
            Anchor = Anchor.Fill,
            Children =
            [
                new Kit.Panel(Kit.ColoredSprite("card", card.Rarity))
                {
                    Children =
                    [
                        new Element { ClipsChildren = true, Children = [new Kit.Rays(860, 0.4f)] }.Inset(14, 14, 14, 74),
                        new Kit.Icon(card.Icon, 200).CenterAt(410, 166),
                        new Kit.Text($"Lv. {card.Level}", 54) { Align = Anchor.Right }.At(560, 24, 226, 70),
                        new Kit.ProgressBar(canLevelUp ? UIColor.Green : UIColor.Blue, $"{card.Owned}/{card.Needed}", 34) { Progress = card.Owned / (float)card.Needed }.At(26, 306, 768, 50),
                    ],
                }.At(0, 30, 820, 380),
                new Kit.StatRow(card.Icon, card.Name, card.Value, card.Gain).At(0, 430, 820, 92),
                new Kit.StatRow("cards", "Cards for the next level", $"{card.Needed}").At(0, 532, 820, 92),
                new Kit.Button(UIColor.Green, "coin".SpriteName() + " 1.2K", 62) { Caption = "LEVEL UP", LooksDisabled = !canLevelUp, Clicked = Exit }.At(0, 650, 820, 166),
            ],
        };
    }
}
