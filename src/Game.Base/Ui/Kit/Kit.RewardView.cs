/*
 * Stacks a glow, an icon and an amount on a coloured frame, all built once in the constructor.
 * Show then swaps the frame's sprite, the icon and the text in place, so one view can present
 * another reward without being rebuilt.
 */
using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A reward's icon and amount on a frame in its rarity colour.</summary>
    public class RewardView : Panel
    {
        private readonly Icon _icon;
        private readonly Text _amount;

        public RewardView(UIColor color, string icon, string amount, float size = 204)
            : base(ColoredSprite("frame", color))
        {
            Size = new Vector2(size);
            // Offsets and font size are fractions of size, so the view keeps its proportions: at
            // 204 the icon is about 143 large and 16 above the centre, with the amount 63 below
            // it.
            Children =
            [
                new Glow(size * 0.95f, 0.9f) { Position = new(0, size * 0.06f) },
                Content = new Element
                {
                    Anchor = Anchor.Fill,
                    Children =
                    [
                        _icon = new Icon(icon, size * 0.7f) { Position = new(0, size * 0.08f) },
                        _amount = new Text(amount, size * 0.23f) { Position = new(0, -size * 0.31f), Size = new(size - 36, size * 0.34f) },
                    ],
                },
            ];
        }

        /// <summary>Icon and amount, without the frame.</summary>
        public Element Content { get; }

        public Text AmountLabel => _amount;

        /// <param name="icon">Null to show none.</param>
        public void SetIcon(Sprite? icon)
        {
            _icon.Active = icon != null;
            // For null, the hidden icon is handed the sprite it already has.
            _icon.SetSprite(icon ?? _icon.Sprite!);
        }

        public void Show(UIColor color, Sprite? icon, string amount)
        {
            Sprite = ColoredSprite("frame", color);
            SetIcon(icon);
            _amount.Text = amount;
        }
    }
}
