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
            DisabledSprite = Assets.Get<Sprite>(ColoredSprite("button", color).Name + "_dim");
            MainView = Content.Add(new Element
            {
                Children =
                [
                    new Glow(150, 0.5f).CenterAt(68, 74),
                    new Icon(icon, 110).CenterAt(68, 74),
                    new Text(name, 34).CenterAt(227, 36, 198, 44),
                    LevelLabel = new Text(size: 26) { Color = PaleBlue }.CenterAt(68, 154, 116, 32),
                    EffectLabel = new Text(size: 30).CenterAt(189, 76, 122, 38),
                    GainLabel = new Text(size: 30).CenterAt(290, 76, 76, 38),
                    PriceTag = new PriceTag().At(128, 100, 198, 66),
                ],
            }.At(-18, 0, 340, 186));
        }

        public Text LevelLabel { get; }

        /// <summary>What the next purchase changes on the road.</summary>
        public Text EffectLabel { get; }

        /// <summary>What it is worth.</summary>
        public Text GainLabel { get; }

        public PriceTag PriceTag { get; }

        /// <summary>Parent of the icon and the labels.</summary>
        protected Element MainView { get; }
    }
}
