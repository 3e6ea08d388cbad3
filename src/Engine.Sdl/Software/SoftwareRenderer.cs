/*
 * Turns the commands of a frame into passes and shared screen geometry, then paints the passes in
 * order. Draw walks the commands once: a SetView command may open a pass, and the others add their
 * geometry to the pass that is open. The geometry is prepared only after the last command has been
 * added, and before the painter, which reads the same ScreenGeometry object. Passes and geometry
 * are reused from frame to frame, so one Draw has to end before the next begins.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// Draws frames without a graphics card, on all processors. First everything is converted to triangles and quads in pixels,
/// then each thread completes one tile of the picture after another.
/// </summary>
internal sealed unsafe class SoftwareRenderer : IFrameRenderer
{
    private readonly ParallelWork _work = new();
    private readonly SoftwareTextures _textures;
    private readonly ScreenGeometry _geometry = new();
    private readonly TilePainter _painter;
    private readonly SoftwareBackdrop _backdrop = new();
    private readonly StructList<TilePass> _passes = new();

    public SoftwareRenderer() => (_textures, _painter) = (new(_work), new(_geometry));

    public void Draw(Frame frame, Window window) => Draw(frame, window.Pixels);

    public void Draw(Frame frame, in PixelTarget window)
    {
        _backdrop.Draw(frame, window, _work);
        _passes.Clear();
        _geometry.Begin(frame);
        int view = 0;
        for (int i = 0; i < frame.Commands.Count; i++)
        {
            if (frame.Commands[i].Kind == DrawCommandKind.SetView)
            {
                view = frame.Commands[i].First;
                BeginView(frame.Views[view], view, new(window.Width, window.Height));
            }
            else if (frame.Commands[i].Count > 0)
            {
                Add(frame, i, view);
            }
        }

        _geometry.Prepare(_work);
        for (int i = 0; i < _passes.Count; i++)
        {
            // A pass ends where the next one begins, and the last ends with the batches. With 9
            // batches and passes that begin at 0 and 5, the ranges are 0 to 5 and 5 to 9, ends
            // excluded.
            int end = i + 1 < _passes.Count ? _passes[i + 1].FirstBatch : _geometry.Batches.Length;
            _painter.Paint(frame, _passes[i] with { EndBatch = end }, _passes[i].Target is { } texture ? TargetOf(texture) : window, _work);
        }
    }

    private PixelTarget TargetOf(Texture texture) => new(_textures.Get(texture).Target, texture.Width, texture.Height, texture.Width, hasBlueFirst: false);

    /// <summary>A view that doesn't clear has the same area as the one before it, which it draws over.</summary>
    private void BeginView(in RenderView view, int index, Vector2 windowSize)
    {
        // The first view opens a pass even if it doesn't clear, because Add needs one to read the
        // size from.
        if (view.Clears || _passes.Count == 0)
        {
            var area = PixelRects.Scale(view.Viewport, view.Target is { } target ? new(target.Width, target.Height) : windowSize);
            // FirstBatch is read before the sky is added, so that the sky belongs to this pass and
            // not to the one before.
            _passes.Add() = new(view.Target, area) { FirstBatch = _geometry.Batches.Length };
            _geometry.AddSky(index);
        }
    }

    private void Add(Frame frame, int index, int view)
    {
        ref readonly var command = ref frame.Commands[index];
        // A SetView command has to come before the first command that draws, or there is no last
        // pass here.
        var area = new Rect(0, 0, _passes[_passes.Count - 1].Width, _passes[_passes.Count - 1].Height);
        if (command.Model is { } model)
        {
            _geometry.AddModels(index, view, area.Size, model.Texture == null ? null : _textures.Get(model.Texture));
        }
        else if (command is { Vertices: not null, Texture: { } texture })
        {
            // Views with depth aren't clipped to the command's rectangle, only to the whole
            // picture.
            var clip = frame.Views[view].HasDepth ? area : PixelRects.FromCanvas(command.ClipRect, frame.Views[view].ViewProjection, area);
            _geometry.AddQuads(index, view, area.Size, PixelBounds.Covering(clip), _textures.Get(texture));
        }
    }
}
