using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>One line of white outlined text that shrinks to fit its rectangle.</summary>
    public class Text : Label
    {
        public Text(string text = "", float size = 44)
        {
            Text = text;
            AutoSize = new(MathF.Min(MinFontSize, size), size);
            HitTest = HitTestMode.None;
            BalancesLines = true;
        }
    }

    /// <summary>The title of a page or window.</summary>
    public class Title : Text
    {
        public Title(string text = "", float size = 76)
            : base(text, size) => AllCaps = true;
    }
}
