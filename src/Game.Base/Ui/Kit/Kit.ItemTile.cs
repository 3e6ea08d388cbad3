using Engine;
using Game.Data;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A small square in a rarity colour, for an item, a slot or a talent. Each <c>Show</c> resets the marks.</summary>
    public class ItemTile : Pressable
    {
        private readonly Icon _icon, _lock, _arrow, _tick;
        private readonly Text _label;
        private readonly Tag _count;
        private readonly Panel _selection;

        public ItemTile(float side = 190)
        {
            Size = new(side);
            Children =
            [
                _icon = new Icon("plus_mark", side * 0.68f),
                _label = new Text(size: side * 0.18f).CenterAt(side / 2, side * 0.83f, side - 24, side * 0.24f),
                _selection = new Panel("selected").Inset(-8, -8, -8, -8),
                _lock = new Icon("lock", side * 0.36f).CenterAt(side * 0.84f, side * 0.18f),
                _tick = new Icon("tick", side * 0.32f).CenterAt(side * 0.17f, side * 0.17f),
                _count = new Tag(UIColor.Red, "", side * 0.15f).CenterAt(side * 0.8f, side * 0.12f),
                _arrow = new Icon("arrow_up", side * 0.34f) { Components = [new ScaleUpAndDown { ScaleMultiplier = 1.15f }] }.CenterAt(side * 0.86f, side * 0.14f),
            ];
            ShowEmpty();
        }

        public bool CanUpgrade
        {
            set => _arrow.Active = value;
        }

        public bool IsEquipped
        {
            set => _tick.Active = value;
        }

        public bool IsHighlighted
        {
            set => _selection.Active = value;
        }

        public bool IsLocked
        {
            set
            {
                _lock.Active = value;
                _icon.Color = value ? Kit.DisabledTint : Color.White;
            }
        }

        /// <summary>The number of copies; shown from 2.</summary>
        public int Count
        {
            set
            {
                _count.Active = value > 1;
                _count.Text = $"x{value}";
            }
        }

        /// <param name="label">Usually the level.</param>
        public void Show(UIColor rarity, Sprite icon, string label = "") => Reset(ColoredSprite("frame", rarity), icon, label);

        /// <param name="hint">What belongs into the slot; a plus sign by default.</param>
        public void ShowEmpty(Sprite? hint = null)
        {
            Reset(Assets.Get<Sprite>("slot"), hint ?? Assets.Get<Sprite>("plus_mark"), "");
            _icon.LocalScale = new(0.65f);
            _icon.Color = hint == null ? Color.White : Kit.DisabledTint;
        }

        private void Reset(Sprite background, Sprite icon, string label)
        {
            Sprite = background;
            _label.Text = label;
            _icon.LocalScale = new(1);
            _icon.SetSprite(icon);
            _icon.Position = new(0, label == "" ? 3 : Size.Y * 0.08f);
            _count.Active = IsLocked = IsHighlighted = IsEquipped = CanUpgrade = false;
        }
    }
}
