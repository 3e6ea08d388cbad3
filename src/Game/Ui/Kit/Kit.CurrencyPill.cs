using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>An icon and an amount in a pill, with an optional plus button.</summary>
    public class CurrencyPill : Panel
    {
        private const float PlusSize = 56;

        /// <param name="onPlusClicked">Click handler of the plus button; null for no button.</param>
        public CurrencyPill(string icon, string amount, Action? onPlusClicked = null)
            : base("pill")
        {
            Add(new Icon(icon, 88) { Anchor = Anchor.Left.WithCenterPivot(), Position = new(28, 0) });
            Add(Amount = new Text(amount, 38) { TabularDigits = true }.Inset(74, 0, onPlusClicked == null ? 24 : PlusSize + 4, 0));
            if (onPlusClicked != null)
            {
                Add(new IconButton("plus", PlusSize) { Anchor = Anchor.Right.WithCenterPivot(), Position = new(-27, 0), Clicked = onPlusClicked });
            }
        }

        public Text Amount { get; }
    }
}
