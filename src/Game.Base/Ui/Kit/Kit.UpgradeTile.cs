/*
 * Lays out a purchase button with the icon on the left and name, level and price stacked on the
 * right, all under MainView inside the button's content. Level and price start empty and are
 * filled through LevelLabel and PriceTag.
 */
using Engine;
using Game.Data;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A purchase button with an icon, a name, a level and a price.</summary>
    public class UpgradeTile : Button
    {
        public UpgradeTile(UIColor color, string icon, string name)
            : base(color)
        {
            Size = new(340, 186);
            // Each colour used here needs a second sprite with this suffix: button_blue goes with
            // button_blue_dim.
            DisabledSprite = Assets.Get<Sprite>(ColoredSprite("button", color).Name + "_dim");
            MainView = Content.Add(new Element
            {
                Children =
                [
                    new Glow(150, 0.5f).CenterAt(68, 80),
                    new Icon(icon, 118).CenterAt(68, 80),
                    new Text(name, 34).CenterAt(227, 34, 198, 44),
                    LevelLabel = new Text(size: 30) { Color = PaleBlue }.CenterAt(227, 74, 198, 38),
                    PriceTag = new PriceTag().At(128, 98, 198, 70),
                ],
            }.At(-18, 0, 340, 186));
        }

        public Text LevelLabel { get; }

        public PriceTag PriceTag { get; }

        /// <summary>Parent of the icon and the labels.</summary>
        protected Element MainView { get; }
    }
}
