using Engine;
using Game.Data;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>A panel with rotating rays, as the backdrop of a <see cref="Stage"/> or a large icon.</summary>
    public class Showcase : Panel
    {
        /// <param name="color">A rarity colour; by default the dark blue of a page's display.</param>
        public Showcase(float width, float height, UIColor color = UIColor.Unset)
            : base("panel_dark")
        {
            Size = new(width, height);
            ColorVariant = color;
            Add(new Element { ClipsChildren = true, Children = [new Rays(MathF.Max(width, height) * 1.25f, 0.25f), new Glow(height, 0.35f)] }.Inset(16, 16, 16, 16));
        }

        public UIColor ColorVariant
        {
            set => Sprite = value == UIColor.Unset ? Assets.Get<Sprite>("panel_dark") : ColoredSprite("frame", value);
        }
    }
}
