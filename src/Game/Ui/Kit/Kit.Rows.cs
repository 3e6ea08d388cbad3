using System.Numerics;
using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A dark strip that begins a section of a page.</summary>
    public class Section : Plate
    {
        /// <param name="note">A small remark at the right end.</param>
        public Section(string title, string note = "")
            : base("row_dark") => Children =
            [
                new Words(title, 42) { Align = Pin.Left }.Inside(36, 0, 400, 6),
                new Words(note, 30) { Align = Pin.Right, Color = Pale }.Inside(420, 0, 36, 6),
            ];
    }

    /// <summary>A line of a window: an icon, what it is, how much it is, and what the next level adds.</summary>
    public class StatRow : Plate
    {
        private readonly Words _value, _gain;

        public StatRow(string icon, string name, string value, string gain = "")
            : base("row") => Children =
            [
                new Icon(icon, 72) { Pin = Pin.Left with { Pivot = new(0.5f) }, Position = new(54, 3) },
                new Sentence(name, 36) { Wraps = false, Align = Pin.Left }.Inside(104, 0, 290, 6),
                _value = new Words(value, 42) { Pin = Pin.FillRight, Size = new(170, 0), Position = new(gain.Length > 0 ? -140 : -30, 3), Align = Pin.Right },
                _gain = new Words(gain, 36) { Pin = Pin.FillRight, Size = new(115, 0), Position = new(-20, 3), Align = Pin.Right, Color = Lime },
            ];

        public Words Value => _value;

        public Words Gain => _gain;
    }

    /// <summary>Words that breathe until the player does what they say.</summary>
    public class Call : Words
    {
        private static readonly TextLook golden = TextLook.Outlined with { Gradient = new Gradient(Color.Hex("#FFF58A"), Color.Hex("#FFB01A")) };

        public Call(string text, float size = 100)
            : base(text, size)
        {
            Look = golden;
            Add(new ScaleUpAndDown());
        }
    }
}
