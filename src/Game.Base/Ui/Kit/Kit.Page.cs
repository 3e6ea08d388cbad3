using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>The blue background and title of a full-screen page.</summary>
    public class Page : Element
    {
        private const int ShapePitch = 128;

        public Page(string title = "")
        {
            Anchor = Anchor.Fill;
            HitTest = HitTestMode.Block;
            Add(new Panel("page") { Anchor = Anchor.Fill });
            Add(new Pattern { Anchor = Anchor.Fill });
            Add(Title = new Title(title) { Anchor = Anchor.Top.WithCenterPivot(), Position = new(0, -76), Size = new(480, 100) });
        }

        public Title Title { get; }

        /// <summary>A pattern tiled over the whole background. Each quarter of its sprite holds one shape.</summary>
        private sealed class Pattern : Element
        {
            /// <summary>Transparent on each side of a shape. Left out, because blending nothing takes as long as blending a shape.</summary>
            private const int Margin = 20;

            protected override void Paint(QuadWriter painter)
            {
                var sprite = Assets.Get<Sprite>("pattern");
                var bounds = Rectangle;
                int columns = (int)MathF.Ceiling(bounds.Width / ShapePitch);
                int rows = (int)MathF.Ceiling(bounds.Height / ShapePitch);
                var vertices = painter.Add(sprite.Texture, columns * rows);
                for (int i = 0; i < columns * rows; i++)
                {
                    int x = i % columns, y = i / columns;
                    const float size = ShapePitch - 2 * Margin;
                    var shape = new Rect(bounds.X + x * ShapePitch + Margin, bounds.Top - (y + 1) * ShapePitch + Margin, size, size);
                    var source = new Rect(sprite.SourceRect.X + x % 2 * ShapePitch + Margin, sprite.SourceRect.Y + y % 2 * ShapePitch + Margin, size, size);
                    QuadWriter.WriteRect(vertices.Slice(i * 4, 4), shape, new(source.X, source.Top), new(source.Right, source.Y), Color.White.Packed);
                }
            }
        }
    }
}
