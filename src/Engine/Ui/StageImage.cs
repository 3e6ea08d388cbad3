/*
 * Draws a stage's texture as one rectangle, and LateUpdate asks for a repaint when the texture or
 * viewport differs from what Paint last recorded.
 */
using System.Numerics;

namespace Engine;

/// <summary>Displays the render target of a <see cref="ModelStage"/>.</summary>
public class StageImage : Element
{
    private (Texture?, Rect) _shown;

    public ModelStage? Stage { get; set; }

    protected override Vector2 NaturalSize(float? width) => Stage?.Resolution ?? Vector2.Zero;

    protected override void LateUpdate()
    {
        if (_shown != (Stage?.Texture, Stage?.Viewport ?? default))
        {
            InvalidateGeometry();
        }
    }

    protected override void Paint(QuadWriter writer)
    {
        // Recorded even without a stage, so that removing one causes a single repaint.
        _shown = (Stage?.Texture, Stage?.Viewport ?? default);
        if (Stage == null)
        {
            return;
        }

        var texture = Stage.Texture;
        var region = Stage.Viewport;
        // Texture rows count from the top, so a full viewport on 512 rows runs from 512 to 0.
        var bottomLeft = new Vector2(region.X * texture.Width, (1 - region.Y) * texture.Height);
        var topRight = new Vector2(region.Right * texture.Width, (1 - region.Top) * texture.Height);
        QuadWriter.WriteRect(writer.Add(texture, 1), Rectangle, bottomLeft, topRight, Color.White.Packed);
    }
}
