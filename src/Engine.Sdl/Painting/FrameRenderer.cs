/*
 * Replays a frame's commands in order, on the window or on textures. Draw paints the backdrop if
 * the game does not fill the window, uploads instances and poses, and then walks the commands: a
 * view command goes to BeginView, the others to the model or quad renderer with the latest view.
 * Those two renderers cache GL state, which has to be invalidated when the kind of command
 * changes. A flush ends the frame.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Executes a frame's draw commands with OpenGL.</summary>
internal sealed class FrameRenderer : IFrameRenderer
{
    private readonly GlContext _graphics;
    private readonly GL _gl;
    private readonly TextureCache _textures;
    private readonly ModelRenderer _models;
    private readonly QuadRenderer _quads;
    private readonly SkyRenderer _sky;
    private readonly FrameThrottle _throttle;
    /// <summary>
    /// Created by the first frame whose game area is smaller than the window, so that other runs
    /// never compile its shader.
    /// </summary>
    private BackdropRenderer? _backdrop;
    /// <summary>
    /// Non-null from the start of a view that draws into a texture until EndTarget.
    /// </summary>
    private RenderTarget? _target;

    public FrameRenderer(GlContext graphics)
    {
        _graphics = graphics;
        _gl = graphics.Gl;
        _textures = new TextureCache(graphics);
        _models = new ModelRenderer(graphics, _textures);
        _quads = new QuadRenderer(graphics, _textures);
        _sky = new SkyRenderer(graphics);
        _throttle = new FrameThrottle(_gl);
        _gl.Disable(EnableCap.Dither);
        _gl.DepthFunc(DepthFunction.Lequal);
    }

    public void Draw(Frame frame, Window window)
    {
        var windowSize = window.Size;
        _throttle.BeginFrame();
        _graphics.DeleteQueued();
        if (frame.GameViewport != Rect.Unit)
        {
            _backdrop ??= new BackdropRenderer(_graphics);
            // Comes before the views, since it changes viewport, scissor and depth state.
            // BeginView and the renderers set up what they need afterwards.
            _backdrop.Draw(frame, PixelRects.Scale(frame.GameViewport, windowSize), windowSize);
        }

        _models.Upload(frame);
        var view = default(RenderView);
        var viewport = default(Rect);
        // Starting with SetView is enough even though caches survive from the previous frame: the
        // first command that draws differs from it and so invalidates them.
        var lastKind = DrawCommandKind.SetView;
        foreach (ref readonly var command in frame.Commands.Items)
        {
            // Also catches a new view between two runs of models. Without the reset, the second
            // run would keep the first view's matrix, because the model renderer sends it only
            // when it activates a shader.
            if (command.Kind != lastKind)
            {
                lastKind = command.Kind;
                _models.InvalidateState();
                _quads.InvalidateState();
            }

            switch (command.Kind)
            {
                case DrawCommandKind.SetView:
                    view = frame.Views[command.First];
                    viewport = BeginView(view, windowSize);
                    break;
                case DrawCommandKind.OpaqueModels or DrawCommandKind.TransparentModels:
                    _models.Draw(frame, command, view);
                    break;
                case DrawCommandKind.Quads:
                    _quads.Draw(command, view, viewport);
                    break;
            }
        }

        EndTarget();
        _gl.Flush(); // presenting does not flush an offscreen window, whose frame would wait in memory for the next
    }

    /// <returns>The view's viewport in pixels.</returns>
    private Rect BeginView(in RenderView view, Vector2 size)
    {
        // The previous view's target has to end before another begins; a view onto the window
        // relies on this too.
        EndTarget();
        if (view.Target is { } texture)
        {
            _target = _textures.TargetOf(texture);
            _target.Begin();
            // The viewport is a fraction of whatever is drawn to, so a texture's own size replaces
            // the window's.
            size = new(texture.Width, texture.Height);
        }

        var viewport = PixelRects.Scale(view.Viewport, size);
        _gl.Viewport((int)viewport.X, (int)viewport.Y, (uint)viewport.Width, (uint)viewport.Height);
        // The viewport does not limit a clear, only the scissor does. Without it, a view on half
        // of the window would wipe the other half.
        PixelRects.SetScissor(_gl, viewport);
        if (view.Clears)
        {
            var sky = new SkyGradient(view);
            // Transparent models leave depth writes off, which would make the depth clear
            // ineffective.
            _gl.DepthMask(true);
            _gl.ClearColor(sky.Bottom.X, sky.Bottom.Y, sky.Bottom.Z, sky.Bottom.W);
            _gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
            _sky.Draw(sky);
        }

        return viewport;
    }

    private void EndTarget()
    {
        _target?.End();
        _target = null;
    }
}
