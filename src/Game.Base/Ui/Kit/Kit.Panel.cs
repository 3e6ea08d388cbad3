using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A stretchable (nine-slice) background, row or frame. Pointer input passes through it.</summary>
    public class Panel : Image
    {
        public Panel(Sprite sprite)
        {
            Sprite = sprite;
            HitTest = HitTestMode.ChildrenOnly;
        }

        public Panel(string sprite)
            : this(Assets.Get<Sprite>(sprite))
        {
        }
    }
}
