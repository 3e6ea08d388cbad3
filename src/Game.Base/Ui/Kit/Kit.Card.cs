using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>
    /// A card of a collection, in its rarity colour: picture, name, progress to the next level, and optionally a level and a bonus.
    /// Each <c>Show</c> resets the marks, so a recycled card keeps nothing of its previous entry.
    /// </summary>
    public class Card : Pressable
    {
        public const float Width = 336, Height = 378;

        private static readonly Color _silhouette = Outline.Fade(0.85f);

        private readonly Glow _glow;
        private readonly Icon _icon, _arrow, _tick, _lock, _barIcon;
        private readonly Text _level, _value, _name;
        private readonly ProgressBar _bar;

        public Card(float width = Width, float height = Height)
        {
            Size = new(width, height);
            Children =
            [
                _glow = new Glow(1, 0.6f),
                _icon = new Icon("cards"),
                _lock = new Icon("lock"),
                _level = new Text(size: 32).CenterAt(width / 2, 36, width - 110, 42),
                _value = new Text(size: 54) { Color = Gold }.CenterAt(width / 2, height - 146, width - 40, 70),
                _name = new Text(size: 38).CenterAt(width / 2, height - 94, width - 36, 50),
                _bar = new ProgressBar(UIColor.Blue, size: 28).At(22, height - 62, width - 44, 42),
                _barIcon = new Icon("shard", 58).CenterAt(34, height - 42),
                _arrow = new Icon("arrow_up", 66) { Components = [new ScaleUpAndDown { ScaleMultiplier = 1.15f }] }.CenterAt(width - 32, height - 52),
                _tick = new Icon("tick", 66).CenterAt(width - 42, 42),
            ];
            ShowLocked();
        }

        /// <summary>The tick in the upper right corner.</summary>
        public bool IsEquipped
        {
            get => _tick.Active;
            set => _tick.Active = value;
        }

        /// <summary>The upgrade arrow. <see cref="ShowCount"/> sets it from the count alone; override it if an upgrade has further costs.</summary>
        public bool CanUpgrade
        {
            get => _arrow.Active;
            set => _arrow.Active = value;
        }

        /// <summary>The line above the picture, for a collection that words its levels differently. Set it after <c>Show</c>.</summary>
        protected string LevelText
        {
            set => _level.Text = value;
        }

        /// <summary>Writes the name where other cards have their bar. Set it before <c>Show</c>.</summary>
        protected bool HasNameAtBottom { get; set; }

        /// <summary>The colour that multiplies the picture. Set it after <c>Show</c>.</summary>
        public Color PictureTint
        {
            set => _icon.Color = value;
        }

        /// <summary>An entry that the player hasn't found and can't inspect.</summary>
        public void ShowLocked(string text = "Not found yet")
        {
            Reset(Assets.Get<Sprite>("slot"), text, "", 0);
            _icon.SetSprite(Assets.Get<Sprite>("card_back"));
            Interactable = false;
            _glow.Active = false;
            _name.Color = PaleBlue;
        }

        /// <summary>A known entry that is still locked; it stays clickable.</summary>
        public void ShowSilhouette(Sprite icon, string name)
        {
            Show(UIColor.Grey, icon, name);
            _icon.Color = _silhouette;
            _lock.Active = true;
        }

        /// <param name="value">The bonus, in gold above the name.</param>
        /// <param name="level">0 to show no level.</param>
        public void Show(UIColor rarity, Sprite icon, string name, string value = "", int level = 0)
        {
            Reset(ColoredSprite("card", rarity), name, value, level);
            _icon.SetSprite(icon);
        }

        /// <summary>Shows the collected copies; the bar turns green when there are enough to upgrade.</summary>
        /// <param name="icon">What is collected, at the bar's left end.</param>
        public void ShowCount(int owned, int needed, Sprite? icon = null)
        {
            CanUpgrade = owned >= needed;
            ShowBar(CanUpgrade ? UIColor.Green : UIColor.Blue, BalanceFormatter.FormatFraction(owned, needed), needed > 0 ? owned / (float)needed : 1);
            _barIcon.Active = icon != null;
            _barIcon.SetSprite(icon ?? _barIcon.Sprite!);
        }

        public void ShowBar(UIColor color, string text, float progress)
        {
            _bar.Active = true;
            _bar.ColorVariant = color;
            _bar.Text = text;
            _bar.Progress = progress;
        }

        private void Reset(Sprite background, string name, string value, int level)
        {
            Sprite = background;
            Interactable = true;
            _name.Text = name;
            _value.Text = value;
            _level.Text = level > 0 ? $"{level}" : "";
            _name.Color = _icon.Color = Color.White;
            _icon.Active = _glow.Active = true;
            _lock.Active = _bar.Active = _barIcon.Active = IsEquipped = CanUpgrade = false;

            // The picture takes the height that the texts leave.
            float nameY = ActualSize.Y - (HasNameAtBottom ? 44 : 94);
            float top = level > 0 ? 56 : 18, bottom = nameY - (value == "" ? 12 : 78);
            float side = MathF.Min(bottom - top, ActualSize.X - 50);
            float x = ActualSize.X / 2;
            _name.CenterAt(x, nameY);
            _value.CenterAt(x, nameY - 52);
            float y = (top + bottom) / 2;
            _glow.CenterAt(x, y, side * 1.3f, side * 1.3f);
            _icon.CenterAt(x, y, side, side);
            _lock.CenterAt(x, y + 10, side * 0.45f, side * 0.45f);
        }
    }
}
