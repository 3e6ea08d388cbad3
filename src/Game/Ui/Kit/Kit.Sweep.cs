using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A highlight that sweeps over its parent, to mark a screen's primary button.</summary>
    public class Sweep : Element
    {
        public Sweep()
        {
            (Clips, Touches) = (true, Touches.None);
            this.Inside(8, 8, 8, 14);
            Add(new Plate("glow") { Alpha = 0.8f, Pin = Pin.Fill, Components = [new MoveLeftToRightAnchor()] });
        }
    }
}
