/*
 * Shows either an item or an empty slot in the same square. Show and ShowEmpty both go through
 * Reset, which swaps background, picture and label and clears the three marks. Callers therefore
 * set IsEquipped, IsHighlighted and IsLocked after them, or the marks are lost.
 */
using Engine;
using Game.Data;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A small square in a rarity colour, for an item, a slot or a talent. Each <c>Show</c> resets the marks.</summary>
    public class ItemTile : Pressable
    {
        private readonly Icon _icon, _lock, _tick;
        private readonly Text _label;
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
            ];
            // Also hides the lock, tick and selection frame, which have just been created.
            ShowEmpty();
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
                // Overwrites any earlier tint of the picture, even when the value is false.
                _icon.Color = value ? Kit.DisabledTint : Color.White;
            }
        }

        /// <param name="label">Usually the level.</param>
        public void Show(UIColor rarity, Sprite icon, string label = "") => Reset(ColoredSprite("frame", rarity), icon, label);

        /// <param name="hint">What belongs into the slot; a plus sign by default.</param>
        public void ShowEmpty(Sprite? hint = null)
        {
            Reset(Assets.Get<Sprite>("slot"), hint ?? Assets.Get<Sprite>("plus_mark"), "");
            // Scale and tint have to follow Reset, which sets the scale back to 1 and, by clearing
            // IsLocked, the colour to white.
            _icon.LocalScale = new(0.65f);
            _icon.Color = hint == null ? Color.White : Kit.DisabledTint;
        }

        private void Reset(Sprite background, Sprite icon, string label)
        {
            Sprite = background;
            _label.Text = label;
            _icon.LocalScale = new(1);
            _icon.SetSprite(icon);
            // A label moves the picture up to make room: by 15.2 on a tile of 190, against 3
            // without one.
            _icon.Position = new(0, label == "" ? 3 : Size.Y * 0.08f);
            IsLocked = IsHighlighted = IsEquipped = false;
        }
    }
}
