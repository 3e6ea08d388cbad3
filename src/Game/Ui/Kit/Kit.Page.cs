/*
 * Lays out the ground of a full screen: a plate, a repeated pattern over it and the title near the
 * top. The page fills its parent and catches touches. Pattern paints all its tiles with a single
 * request to the painter, four corners for each.
 */
using Engine;

namespace Game;

public static partial class Kit
{
    /// <summary>The blue ground of a full screen.</summary>
    public class Page : Element
    {
        private const int Tile = 256;

        public Page(string title = "")
        {
            (Pin, Touches) = (Pin.Fill, Touches.Catch);
            Add(new Plate("page") { Pin = Pin.Fill });
            Add(new Pattern { Pin = Pin.Fill });
            Add(Title = new Title(title) { Pin = Pin.Top with { Pivot = new(0.5f) }, Position = new(0, -76), Size = new(480, 100) });
        }

        public Title Title { get; }

        /// <summary>Stars and stones, side by side over the whole ground.</summary>
        private sealed class Pattern : Element
        {
            protected override void Paint(Painter painter)
            {
                var sprite = Assets.Get<Sprite>("pattern");
                var room = Rectangle;
                // Rounding up covers the remainder: a width of 1080 needs 4.2 tiles, so 5 are
                // drawn and the last runs 200 past the edge.
                int columns = (int)MathF.Ceiling(room.Width / Tile), rows = (int)MathF.Ceiling(room.Height / Tile);
                var corners = painter.Add(sprite.Picture, columns * rows);
                for (int i = 0; i < columns * rows; i++)
                {
                    // Goes row by row from the top left: with 5 columns, tile 7 is in column 2 of
                    // row 1, both counted from 0.
                    float left = room.X + i % columns * Tile, top = room.Top - i / columns * Tile;
                    var tile = new Area(left, top - Tile, Tile, Tile);
                    Write(corners.Slice(i * 4, 4), tile, sprite.Place);
                }
            }

            private static void Write(Span<Corner> four, Area tile, Area source)
            {
                uint white = Color.White.Packed;
                // The corners go from bottom left over the top to bottom right. The lower ones
                // take the source's Top, because the picture's y runs against the screen's;
                // otherwise the tiles would stand on their heads.
                four[0] = new(new(tile.X, tile.Y, 0), new(source.X, source.Top), white);
                four[1] = new(new(tile.X, tile.Top, 0), new(source.X, source.Y), white);
                four[2] = new(new(tile.Right, tile.Top, 0), new(source.Right, source.Y), white);
                four[3] = new(new(tile.Right, tile.Y, 0), new(source.Right, source.Top), white);
            }
        }
    }
}
