using Engine;

namespace Game.Ui;

/// <summary>The plain text button that declines an offer.</summary>
public sealed class NoThanksButton : Kit.Pressable
{
    public NoThanksButton()
    {
        (Color, Size, Active) = (Color.White.Fade(0), new(480, 120), false);
        Add(new Kit.Text("No thanks", 56) { Anchor = Anchor.Fill, Color = Kit.PaleBlue });
    }
}
