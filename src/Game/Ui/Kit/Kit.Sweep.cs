using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>Light that runs over the button it is added to, for the one thing to press.</summary>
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
