using System.Numerics;
using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A button that consists of an icon only.</summary>
    public class IconButton : Pressable
    {
        public IconButton(string icon, float size = 108)
            : base(0.9f)
        {
            Sprite = Assets.Get<Sprite>(icon);
            Size = new Vector2(size * Sprite.Size.X / Sprite.Size.Y, size);
        }
    }
}
