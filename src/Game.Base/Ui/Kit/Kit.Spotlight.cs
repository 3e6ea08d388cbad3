using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>The backdrop of results and rewards: covers the screen in deep blue, with coloured light and rays around one point.</summary>
    public class Spotlight : Element
    {
        public static readonly Color Blue = Color.FromHex("#2F8BFF");
        public static readonly Color Violet = Color.FromHex("#A44DFF");
        public static readonly Color Crimson = Color.FromHex("#B0203F");

        private static readonly Color _shade = Color.FromHex("#140F55");

        /// <param name="centerY">Height of the light's centre above the middle of the screen.</param>
        public Spotlight(Color light, float centerY = 0)
        {
            Anchor = Anchor.Fill;
            HitTest = HitTestMode.None;
            Children =
            [
                new Image { Anchor = Anchor.Fill, Size = new(Overhang), Color = _shade, HitTest = HitTestMode.None },
                new Glow(2300, 0.9f) { Color = light, Position = new(0, centerY) },
                new Rays(2100, 0.22f) { Position = new(0, centerY) },
            ];
        }
    }
}
