using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A square button at the edge of the home screen, with its name below.</summary>
    public class SideButton : Pressable
    {
        /// <summary>Half of the gap between two buttons, which holds the name: a tap there means the button, not the road behind it.</summary>
        private const float TouchMargin = 19;

        /// <param name="isGold">True for the gold background used by offers.</param>
        public SideButton(string icon, string name, bool isGold = false)
        {
            Sprite = Assets.Get<Sprite>(isGold ? "row_gold" : "row");
            Size = new(122);
            Add(new Element { Anchor = Anchor.Fill, Size = new(2 * TouchMargin), HitTest = HitTestMode.Block });
            IconView = Add(new Icon(icon, 98).CenterAt(61, 54));
            Caption = Add(new Text(name, 31).CenterAt(61, 116, 150, 42));
        }

        protected Icon IconView { get; }

        protected Text Caption { get; }
    }
}
