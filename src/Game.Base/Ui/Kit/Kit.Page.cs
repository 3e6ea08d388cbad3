using Engine;

namespace Game.Ui;

public static partial class Kit
{
    /// <summary>The blue background and title of a full-screen page.</summary>
    public class Page : Element
    {
        private const int TileSize = 256;

        public Page(string title = "")
        {
            Anchor = Anchor.Fill;
            HitTest = HitTestMode.Block;
            Add(new Panel("page") { Anchor = Anchor.Fill });
            Add(new Pattern { Anchor = Anchor.Fill });
            Add(Title = new Title(title) { Anchor = Anchor.Top.WithCenterPivot(), Position = new(0, -76), Size = new(480, 100) });
        }

        public Title Title { get; }

        /// <summary>A pattern tiled over the whole background.</summary>
        private sealed class Pattern : Element
        {
            protected override void Paint(QuadWriter painter)
            {
                var sprite = Assets.Get<Sprite>("pattern");
                var bounds = Rectangle;
                int columns = (int)MathF.Ceiling(bounds.Width / TileSize);
                int rows = (int)MathF.Ceiling(bounds.Height / TileSize);
                var vertices = painter.Add(sprite.Texture, columns * rows);
                for (int i = 0; i < columns * rows; i++)
                {
                    float left = bounds.X + i % columns * TileSize;
                    float top = bounds.Top - i / columns * TileSize;
                    var tile = new Rect(left, top - TileSize, TileSize, TileSize);
                    WriteQuad(vertices.Slice(i * 4, 4), tile, sprite.SourceRect);
                }
            }

            private static void WriteQuad(Span<Vertex> quad, Rect tile, Rect source)
            {
                uint white = Color.White.Packed;
                quad[0] = new(new(tile.X, tile.Y, 0), new(source.X, source.Top), white);
                quad[1] = new(new(tile.X, tile.Top, 0), new(source.X, source.Y), white);
                quad[2] = new(new(tile.Right, tile.Top, 0), new(source.Right, source.Y), white);
                quad[3] = new(new(tile.Right, tile.Y, 0), new(source.Right, source.Top), white);
            }
        }
    }
}
