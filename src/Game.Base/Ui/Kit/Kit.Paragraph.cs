/*
 * Sets a plain style, a dark colour and word wrap on a text, leaving its size to the caller.
 */
using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>Dark, word-wrapped text for light backgrounds.</summary>
    public class Paragraph : Text
    {
        public Paragraph(string text = "", float size = 34)
            : base(text, size)
        {
            TextStyle = TextStyle.Plain;
            Color = Navy;
            WordWrap = true;
        }
    }
}
