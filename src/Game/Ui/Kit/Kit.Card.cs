/*
 * Shows a collectible card through two views laid over each other, one for a found card and one
 * for a missing one. The constructor builds both and leaves the card locked. The public Show fills
 * the unlocked view and ShowCount its bar and arrow, so a full update takes both calls. Every
 * switch between the views goes through the private Show.
 */
using Engine;
using Game.Data;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A collectible card: its bonus, its level, and the progress to the next level.</summary>
    public class Card : Pressable
    {
        /// <summary>
        /// The children are placed in fixed units made for this size: 168 is half the width, and
        /// the bar leaves 26 on either side. A change here means moving them too.
        /// </summary>
        public const float Width = 336, Height = 378;

        private readonly Element _unlockedView, _lockedView;
        private readonly Icon _icon, _arrow;
        private readonly Text _level, _value, _name;
        private readonly ProgressBar _bar;

        public Card()
        {
            Size = new(Width, Height);
            Add(_unlockedView = new Element
            {
                Anchor = Anchor.Fill,
                Children =
                [
                    new Glow(270, 0.6f).CenterAt(168, 146),
                    _icon = new Icon("cards", 144).CenterAt(168, 134),
                    _level = new Text(size: 32).CenterAt(168, 36, 200, 42),
                    _value = new Text(size: 54) { Color = Gold }.CenterAt(168, 232, 290, 70),
                    _name = new Text(size: 36).CenterAt(168, 282, 290, 48),
                    _bar = new ProgressBar(UIColor.Blue, size: 27).At(26, 316, 284, 40),
                    _arrow = new Icon("arrow_up", 66).CenterAt(302, 326),
                ],
            });
            Add(_lockedView = new Element
            {
                Anchor = Anchor.Fill,
                Children = [new Icon("lock", 130) { Alpha = 0.85f }.CenterAt(168, 160), new Text("Not found yet", 36) { Color = PaleBlue }.CenterAt(168, 290, 290, 50)],
            });
            ShowLocked();
        }

        public void ShowLocked() => Show(isUnlocked: false, Assets.Get<Sprite>("slot"));

        public void Show(UIColor rarity, string icon, string name, string value, int level)
        {
            Show(isUnlocked: true, ColoredSprite("card", rarity));
            _icon.SetSprite(Assets.Get<Sprite>(icon));
            (_name.Text, _value.Text, _level.Text) = (name, value, $"Lv. {level}");
        }

        /// <summary>Shows the collected copies; the bar turns green when there are enough to upgrade.</summary>
        public void ShowCount(int owned, int needed)
        {
            // Having exactly enough counts: 5 of 5 shows the arrow, 4 of 5 hides it again.
            _arrow.Active = owned >= needed;
            // The colour is set in both cases, so a card that is shown again can go back to blue.
            // The cast below makes 3 of 10 give 0.3, where whole numbers would give 0.
            _bar.ColorVariant = _arrow.Active ? UIColor.Green : UIColor.Blue;
            (_bar.Text, _bar.Progress) = ($"{owned}/{needed}", owned / (float)needed);
        }

        /// <summary>
        /// Sets all four together so that the views stay opposites and a locked card doesn't react
        /// to presses.
        /// </summary>
        private void Show(bool isUnlocked, Sprite background) => (Sprite, Interactable, _unlockedView.Active, _lockedView.Active) = (background, isUnlocked, isUnlocked, !isUnlocked);
    }
}
