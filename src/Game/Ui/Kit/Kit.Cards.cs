/*
 * Shows received rewards and collectible items, with measures derived from the sizes given to the
 * constructors. RewardView puts an icon and an amount on a frame and can be filled again through
 * Show. Card combines a picture, a name and a Bar; Used, Locked and ShowPieces each change their
 * own parts, so they can be called in any order.
 */
using System.Numerics;
using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>Something received: its icon on a frame in its rarity's colour, the amount below.</summary>
    public class RewardView : Plate
    {
        private readonly Icon _icon;
        private readonly Words _amount;

        public RewardView(Tone tone, string icon, string amount, float size = 204)
            : base(Piece("frame", tone))
        {
            // All parts scale with this one size: at 204 the amount's text size is about 47, and
            // it stands about 63 below the centre.
            Size = new Vector2(size);
            Children =
            [
                new Glow(size * 0.9f, 0.5f) { Position = new(0, 6) },
                Content = new Element
                {
                    Pin = Pin.Fill,
                    Children =
                    [
                        _icon = new Icon(icon, size * 0.66f) { Position = new(0, size * 0.08f) },
                        _amount = new Words(amount, size * 0.23f) { Position = new(0, -size * 0.31f), Size = new(size - 36, size * 0.34f) },
                    ],
                },
            ];
        }

        /// <summary>Icon and amount, without the frame.</summary>
        public Element Content { get; }

        public void Show(Tone tone, Sprite icon, string amount)
        {
            Sprite = Piece("frame", tone);
            // This overload keeps the icon's height and takes the width from the new sprite's
            // proportions.
            _icon.Show(icon);
            _amount.Text = amount;
        }
    }

    /// <summary>A pet, champion or card: its picture, its name, and how many pieces for the next level there are.</summary>
    public class Card : Pressable
    {
        /// <summary>
        /// Darkens the picture of a locked card; white brings back the sprite's own colours.
        /// </summary>
        private static readonly Color unknown = new(0.28f, 0.28f, 0.32f);

        private readonly Glow _glow;
        private readonly Icon _picture, _lock, _tick, _arrow;
        private readonly Words _name;
        private readonly Bar _bar;

        public Card(Tone tone, string icon, string name, float width = 252, float height = 324)
        {
            // The picture is a square that leaves 124 of the height for name and bar, and 30 of
            // the width as margin. At 252 by 324 that is the smaller of 200 and 222, so 200, with
            // its middle 114 from the top.
            float picture = MathF.Min(height - 124, width - 30), middle = (height - 124) * 0.57f;
            (Size, Sprite) = (new Vector2(width, height), Piece("card", tone));
            Children =
            [
                _glow = new Glow(picture * 1.2f).Around(width / 2, middle, picture * 1.2f, picture * 1.2f),
                _picture = new Icon(icon, picture).Around(width / 2, middle, picture, picture),
                _lock = new Icon("lock", 92) { Active = false }.Around(width / 2, middle + 6, 92, 92),
                _name = new Words(name, width * 0.12f + 5).Around(width / 2, height - 98, width - 40, 50),
                _bar = new Bar(Tone.Blue, size: 29).At(22, height - 63, width - 44, 42),
                _arrow = new Icon("arrow_up", 64) { Active = false }.Around(width - 30, height - 54, 64, 64),
                _tick = new Icon("tick", 64) { Active = false }.Around(width - 38, 38, 64, 64),
            ];
        }

        public Words NameLabel => _name;

        /// <summary>The player wears it.</summary>
        public bool Used
        {
            set => _tick.Active = value;
        }

        /// <summary>The player doesn't have it yet.</summary>
        public bool Locked
        {
            set
            {
                _lock.Active = value;
                _glow.Active = !value;
                _picture.Color = value ? unknown : Color.White;
            }
        }

        public void ShowPieces(int have, int needed)
        {
            bool isFull = have >= needed;
            _bar.Text = $"{have}/{needed}";
            // Set each time, so a bar that was green turns blue again once pieces are spent.
            _bar.Tone = isFull ? Tone.Green : Tone.Blue;
            // Nothing needed counts as full, which also avoids 0 / 0: that is NaN, and clamping
            // would let it through. With 15 of 10 the bar clamps to 1 while its text still says
            // 15/10.
            _bar.Share = needed > 0 ? have / (float)needed : 1;
            _arrow.Active = isFull;
        }
    }
}
