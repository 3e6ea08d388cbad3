using System.Numerics;

namespace Engine;

/// <summary>Shows what a stage of models draws.</summary>
public class StageImage : Element
{
    private (Picture?, Area) shown;

    public ModelStage? Stage { get; set; }

    protected override Vector2 NaturalSize(float? width) => Stage?.Pixels ?? Vector2.Zero;

    protected override void LateUpdate()
    {
        if (shown != (Stage?.Picture, Stage?.Part ?? default))
        {
            MarkLook();
        }
    }

    protected override void Paint(Painter painter)
    {
        shown = (Stage?.Picture, Stage?.Part ?? default);
        if (Stage == null)
        {
            return;
        }

        var (picture, part, area) = (Stage.Picture, Stage.Part, Rectangle);
        var corners = painter.Add(picture, 1);
        float left = part.X * picture.Width, right = part.Right * picture.Width;
        float bottom = (1 - part.Y) * picture.Height, top = (1 - part.Top) * picture.Height;
        uint white = Color.White.Packed;
        corners[0] = new(new(area.X, area.Y, 0), new(left, bottom), white);
        corners[1] = new(new(area.X, area.Top, 0), new(left, top), white);
        corners[2] = new(new(area.Right, area.Top, 0), new(right, top), white);
        corners[3] = new(new(area.Right, area.Y, 0), new(right, bottom), white);
    }
}
