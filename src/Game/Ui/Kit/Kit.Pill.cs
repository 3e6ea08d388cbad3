using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>What the player has of something, perhaps with a plus that leads to more.</summary>
    public class Pill : Plate
    {
        private const float PlusSize = 56;

        /// <param name="more">What the plus does; without it there is none.</param>
        public Pill(string icon, string amount, Action? more = null)
            : base("pill")
        {
            Add(new Icon(icon, 88) { Pin = Pin.Left with { Pivot = new(0.5f) }, Position = new(28, 0) });
            Add(Amount = new Words(amount, 38) { EvenDigits = true }.Inside(74, 0, more == null ? 24 : PlusSize + 4, 0));
            if (more != null)
            {
                Add(new IconButton("plus", PlusSize) { Pin = Pin.Right with { Pivot = new(0.5f) }, Position = new(-27, 0), Clicked = more });
            }
        }

        public Words Amount { get; }
    }
}
