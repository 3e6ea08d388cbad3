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
        _shown = (Stage?.Texture, Stage?.Viewport ?? default);
        if (Stage == null)
        {
            return;
        }

        var texture = Stage.Texture;
        var region = Stage.Viewport;
        var area = Rectangle;
        var vertices = writer.Add(texture, 1);
        float left = region.X * texture.Width;
        float right = region.Right * texture.Width;
        float bottom = (1 - region.Y) * texture.Height;
        float top = (1 - region.Top) * texture.Height;
        uint white = Color.White.Packed;
        vertices[0] = new(new(area.X, area.Y, 0), new(left, bottom), white);
        vertices[1] = new(new(area.X, area.Top, 0), new(left, top), white);
        vertices[2] = new(new(area.Right, area.Top, 0), new(right, top), white);
        vertices[3] = new(new(area.Right, area.Y, 0), new(right, bottom), white);
    }
}
