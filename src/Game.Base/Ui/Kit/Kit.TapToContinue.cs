using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>The pulsing hint of a screen that a tap anywhere closes.</summary>
    public class TapToContinue : Text
    {
        public TapToContinue()
            : base("Tap to continue", 50)
        {
            Anchor = Anchor.Bottom.WithCenterPivot();
            Size = new(800, 70);
            Add(new ScaleUpAndDown());
        }
    }
}
