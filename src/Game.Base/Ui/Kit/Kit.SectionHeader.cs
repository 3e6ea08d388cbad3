using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A bar that names the section below it, with an optional remark on the right.</summary>
    public class SectionHeader : Panel
    {
        public SectionHeader(string title, string remark = "")
            : base("row_dark")
        {
            Size = new(1032, 76);
            Add(Title = new Text(title, 42) { Align = Anchor.Left }.Inset(32, 0, 32, 8));
            Add(new Text(remark, 30) { Align = Anchor.Right, Color = PaleBlue }.Inset(32, 0, 32, 8));
        }

        public Text Title { get; }
    }
}
