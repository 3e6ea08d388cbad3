/*
 * Draws a stage's picture as one quad that fills the element's rectangle. LateUpdate compares the
 * stage's picture and part with those it last saw and calls MarkLook when either differs.
 */
namespace Engine;

/// <summary>Shows what a stage draws.</summary>
public sealed class StageImage : Element
{
    private (Picture? Picture, Area Part) painted;

    public ModelStage? Stage { get; set; }

    protected override void LateUpdate()
    {
        var shown = (Stage?.Picture, Stage?.Part ?? Area.Whole);
        if (painted != shown)
        {
            painted = shown;
            MarkLook();
        }
    }

    protected override void Paint(Painter painter)
    {
        if (Stage == null)
        {
            return;
        }

        var (picture, part, area) = (Stage.Picture, Stage.Part, Rectangle);
        float left = part.X * picture.Width, right = part.Right * picture.Width;
        // Part counts Y upwards but the picture's coordinates run downwards: a Y of 0.25 in a
        // picture 400 high gives 300.
        float bottom = (1 - part.Y) * picture.Height, top = (1 - part.Top) * picture.Height;
        var corners = painter.Add(picture, 1);
        // The corners go bottom left, top left, top right, bottom right.
        corners[0] = new(new(area.X, area.Y, 0), new(left, bottom), uint.MaxValue);
        corners[1] = new(new(area.X, area.Top, 0), new(left, top), uint.MaxValue);
        corners[2] = new(new(area.Right, area.Top, 0), new(right, top), uint.MaxValue);
        corners[3] = new(new(area.Right, area.Y, 0), new(right, bottom), uint.MaxValue);
    }
}
