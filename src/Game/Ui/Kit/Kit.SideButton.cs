using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>A square button at the edge of the home screen, with its name below.</summary>
    public class SideButton : Pressable
    {
        public SideButton(string icon, string name)
        {
            (Sprite, Size) = (Assets.Get<Sprite>("row"), new(122));
            Add(new Icon(icon, 98).Middle(61, 54));
            Add(new Words(name, 31).Around(61, 116, 150, 42));
        }
    }
}
