using Engine;
using Game.Ui;

namespace Game.Screens;

/// <summary>The plain text button that declines an offer.</summary>
public sealed class NoThanksButton : Kit.Pressable
{
    public NoThanksButton()
    {
        Color = Color.White.Fade(0);
        Size = new(260, 120);
        Active = false;
        Add(new Kit.Text("No thanks", 50) { Anchor = Anchor.Fill, Color = Kit.PaleBlue });
    }
}
