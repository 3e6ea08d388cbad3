using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A highlight that sweeps over its parent, to mark a screen's primary button.</summary>
    public class Shine : Element
    {
        public Shine()
        {
            ClipsChildren = true;
            HitTest = HitTestMode.None;
            this.Inset(8, 8, 8, 14);
            Add(new Panel("glow") { Alpha = 0.8f, Anchor = Anchor.Fill, Components = [new MoveLeftToRightAnchor()] });
        }
    }
}
