using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A collectible card: its bonus, its level, and the progress to the next level.</summary>
    public class Card : Pressable
    {
        public const float Width = 336, Height = 378;

        private readonly Element _unlockedView, _lockedView;
        private readonly Icon _icon, _arrow;
        private readonly Words _level, _value, _name;
        private readonly Bar _bar;

        public Card()
        {
            Size = new(Width, Height);
            Add(_unlockedView = new Element
            {
                Pin = Pin.Fill,
                Children =
                [
                    new Glow(270, 0.6f).Middle(168, 146),
                    _icon = new Icon("cards", 144).Middle(168, 134),
                    _level = new Words(size: 32).Around(168, 36, 200, 42),
                    _value = new Words(size: 54) { Color = Gold }.Around(168, 232, 290, 70),
                    _name = new Words(size: 36).Around(168, 282, 290, 48),
                    _bar = new Bar(UIColor.Blue, size: 27).At(26, 316, 284, 40),
                    _arrow = new Icon("arrow_up", 66).Middle(302, 326),
                ],
            });
            Add(_lockedView = new Element
            {
                Pin = Pin.Fill,
                Children = [new Icon("lock", 130) { Alpha = 0.85f }.Middle(168, 160), new Words("Not found yet", 36) { Color = Pale }.Around(168, 290, 290, 50)],
            });
            ShowUnknown();
        }

        public void ShowUnknown() => Show(isUnlocked: false, Assets.Get<Sprite>("slot"));

        public void Show(UIColor rarity, string icon, string name, string value, int level)
        {
            Show(isUnlocked: true, Piece("card", rarity));
            _icon.Show(Assets.Get<Sprite>(icon));
            (_name.Text, _value.Text, _level.Text) = (name, value, $"Lv. {level}");
        }

        /// <summary>Shows the collected copies; the bar turns green when there are enough to upgrade.</summary>
        public void ShowCount(int owned, int needed)
        {
            _arrow.Active = owned >= needed;
            _bar.Tone = _arrow.Active ? UIColor.Green : UIColor.Blue;
            (_bar.Text, _bar.Share) = ($"{owned}/{needed}", owned / (float)needed);
        }

        private void Show(bool isUnlocked, Sprite background) => (Sprite, Interactable, _unlockedView.Active, _lockedView.Active) = (background, isUnlocked, isUnlocked, !isUnlocked);
    }
}
