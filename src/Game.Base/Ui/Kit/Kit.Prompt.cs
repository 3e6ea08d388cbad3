namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A pulsing call to action, such as "TAP TO START".</summary>
    public class Prompt : Text
    {
        public Prompt(string text, float size = 100)
            : base(text, size)
        {
            TextStyle = GoldTextStyle;
            Add(new ScaleUpAndDown());
        }
    }
}
