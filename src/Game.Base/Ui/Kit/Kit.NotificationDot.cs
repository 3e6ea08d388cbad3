using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>The red notification dot on the top right corner of its parent.</summary>
    public class NotificationDot : Icon
    {
        public NotificationDot(float size = 54, string icon = "dot")
            : base(icon, size)
        {
            Anchor = Anchor.TopRight.WithCenterPivot();
            Position = new(-size / 5, -size / 5);
        }
    }
}
