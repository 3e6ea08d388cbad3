using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A row with a stat's icon, name and value.</summary>
    public class StatRow : Panel
    {
        public StatRow()
            : this(new Text(size: 42))
        {
        }

        /// <param name="valueLabel">Its font size should be 42.</param>
        protected StatRow(Text valueLabel)
            : base("row")
        {
            ValueLabel = valueLabel;
            ValueLabel.Anchor = Anchor.FillRight;
            ValueLabel.Position = new(-30, 3);
            ValueLabel.Size = new(190, -6);
            ValueLabel.Align = Anchor.Right;
            ValueLabel.TextStyle = TextStyle.Plain;
            ValueLabel.Color = Outline;
            Size = new(820, 92);
            Children =
            [
                Emoji = new Text(size: 58) { Anchor = Anchor.Left.WithCenterPivot(), Position = new(54, 3), Size = new(90) },
                NameLabel = new Paragraph(size: 36) { WordWrap = false, Align = Anchor.Left }.Inset(104, 0, 220, 6),
                ValueLabel,
            ];
        }

        public Text Emoji { get; }

        public Text NameLabel { get; }

        public Text ValueLabel { get; }

        /// <summary>Removes the background, for a row that lies on a dark picture instead of a list.</summary>
        public void MakeFlat()
        {
            Color = Color.Clear;
            WriteInWhite(NameLabel);
            WriteInWhite(ValueLabel);
            ValueLabel.Align = Anchor.Left;
        }

        /// <summary>Reduces the row to its icon and value, without a background, for several stats side by side.</summary>
        public void MakeCompact()
        {
            Color = Color.Clear;
            NameLabel.Active = false;
            WriteInWhite(ValueLabel);
            ValueLabel.Align = Anchor.Left;
            ValueLabel.Inset(104, 0, 0, 6);
        }

        private static void WriteInWhite(Text label) => (label.TextStyle, label.Color) = (TextStyle.Outlined, Color.White);
    }
}
