using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A row with a stat's icon, name and value, and the gain from the next level.</summary>
    public class StatRow : Panel
    {
        public StatRow(string icon, string name, string value, string gain = "")
            : base("row") => Children =
            [
                new Icon(icon, 72) { Anchor = Anchor.Left with { Pivot = new(0.5f) }, Position = new(54, 3) },
                new Paragraph(name, 36) { WordWrap = false, Align = Anchor.Left }.Inset(104, 0, 320, 6),
                new Text(value, 42) { Anchor = Anchor.FillRight, Size = new(150, -6), Position = new(gain == "" ? -30 : -160, 3), Align = Anchor.Right },
                new Text(gain, 36) { Anchor = Anchor.FillRight, Size = new(120, -6), Position = new(-28, 3), Align = Anchor.Right, Color = Lime },
            ];
    }
}
