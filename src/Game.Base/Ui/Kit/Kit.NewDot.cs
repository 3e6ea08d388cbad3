namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A plain dot on what the player hasn't looked at yet. A <see cref="NotificationDot"/> calls for a tap, of which a list full would be loud.</summary>
    public sealed class NewDot(float size = 34) : NotificationDot(size, "dot_new");
}
