using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A purchase button with an icon, a name, a level and a price.</summary>
    public class PricedButton : Button
    {
        public PricedButton(UIColor color, string icon, string name)
            : base(color)
        {
            Size = new(340, 186);
            MainView = Face.Add(new Element
            {
                Children =
                [
                    new Icon(icon, 108).Middle(66, 86),
                    new Words(name, 34).Around(227, 36, 198, 44),
                    LevelLabel = new Words(size: 30) { Color = Pale }.Around(227, 76, 198, 38),
                    PriceTag = new PriceTag().At(128, 100, 198, 66),
                ],
            }.At(-18, 0, 340, 186));
        }

        public Words LevelLabel { get; }

        public PriceTag PriceTag { get; }

        /// <summary>Parent of the icon and the labels.</summary>
        protected Element MainView { get; }
    }
}
