using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A row with a stat's icon, name and value, and the gain from the next level.</summary>
    public class StatRow : Plate
    {
        public StatRow(string icon, string name, string value, string gain = "")
            : base("row") => Children =
            [
                new Icon(icon, 72) { Pin = Pin.Left with { Pivot = new(0.5f) }, Position = new(54, 3) },
                new Sentence(name, 36) { Wraps = false, Align = Pin.Left }.Inside(104, 0, 320, 6),
                new Words(value, 42) { Pin = Pin.FillRight, Size = new(150, -6), Position = new(gain == "" ? -30 : -160, 3), Align = Pin.Right },
                new Words(gain, 36) { Pin = Pin.FillRight, Size = new(120, -6), Position = new(-28, 3), Align = Pin.Right, Color = Lime },
            ];
    }
}
