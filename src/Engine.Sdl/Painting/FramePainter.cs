/*
 * Replays a frame's commands in order, on the window or on textures. Draw clears the uncovered
 * window if needed, uploads the instance data, then passes each command to BeginView, the model
 * painter or the rectangle painter. A view command sets the view and viewport that the commands
 * after it use, so it has to come before them. The painters remember the GL state they have set,
 * and Draw makes them forget it whenever the kind of step changes.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Executes a frame's draw commands with OpenGL.</summary>
internal sealed class FramePainter
{
    private readonly GraphicsCard graphics;
    private readonly GL gl;
    private readonly TextureStore textures;
    private readonly ModelPainter models;
    private readonly RectanglePainter quads;
    private readonly SkyPainter sky;
    private readonly FramesAhead throttle;
    /// <summary>
    /// Set only while a view draws into a texture; null means that drawing goes to the window.
    /// </summary>
    private StageTarget? target;

    public FramePainter(GraphicsCard graphics)
    {
        this.graphics = graphics;
        gl = graphics.Gl;
        textures = new TextureStore(graphics);
        models = new ModelPainter(graphics, textures);
        quads = new RectanglePainter(graphics, textures);
        sky = new SkyPainter(graphics);
        throttle = new FramesAhead(gl);
        gl.Disable(EnableCap.Dither);
        // Lets a surface at exactly the same depth pass, so the one drawn later wins.
        gl.DepthFunc(DepthFunction.Lequal);
    }

    /// <param name="windowSize">The window's size in pixels.</param>
    /// <param name="letterboxColor">The colour of the area that no view covers.</param>
    public void Draw(Frame frame, Vector2 windowSize, Color letterboxColor)
    {
        throttle.Add();
        graphics.DeleteForgotten();
        if (NeedsLetterbox(frame))
        {
            // A clear obeys the scissor, so a rectangle left from the previous frame would keep
            // part of the window from being cleared.
            gl.Disable(EnableCap.ScissorTest);
            gl.ClearColor(letterboxColor.R, letterboxColor.G, letterboxColor.B, 1);
            gl.Clear(ClearBufferMask.ColorBufferBit);
        }

        // Has to precede the loop, because the model commands refer to ranges of the uploaded
        // instances.
        models.Take(frame);
        var view = default(View);
        var viewport = default(Area);
        var lastKind = DrawStep.View;
        foreach (ref readonly var command in frame.Commands.Items)
        {
            // Runs of the same step share their GL state. Models, View, Models resets twice, so
            // the second run loads the new view's uniforms; Models followed by GlassModels
            // switches blending and depth writes.
            if (command.Step != lastKind)
            {
                lastKind = command.Step;
                models.Begin();
                quads.Begin();
            }

            switch (command.Step)
            {
                case DrawStep.View:
                    view = frame.Views[command.First];
                    viewport = BeginView(view, windowSize);
                    break;
                case DrawStep.Models or DrawStep.GlassModels:
                    models.Draw(frame, command, view);
                    break;
                case DrawStep.Rectangles:
                    quads.Draw(command, view, viewport);
                    break;
            }
        }

        EndTarget();
    }

    /// <summary>
    /// One view that covers the whole window is enough to skip the letterbox. Views onto textures
    /// do not count, and a frame without views needs it.
    /// </summary>
    private static bool NeedsLetterbox(Frame frame)
    {
        foreach (ref readonly var view in frame.Views.Items)
        {
            if (view.Target == null && view.Part == Area.Whole)
            {
                return false;
            }
        }

        return true;
    }

    /// <returns>The view's viewport in pixels.</returns>
    private Area BeginView(in View view, Vector2 size)
    {
        EndTarget();
        if (view.Target is { } texture)
        {
            target = textures.TargetOf(texture);
            target.Begin();
            // From here on the view's part is a fraction of the texture, not of the window: a
            // width of 0.5 on a 256 pixel texture gives 128 pixels.
            size = new(texture.Width, texture.Height);
        }

        var viewport = Pixels.Round(new(
            view.Part.X * size.X, view.Part.Y * size.Y, view.Part.Width * size.X, view.Part.Height * size.Y));
        gl.Viewport((int)viewport.X, (int)viewport.Y, (uint)viewport.Width, (uint)viewport.Height);
        Pixels.Cut(gl, viewport);
        if (view.Clears)
        {
            // Glass models turn depth writes off, and with them off the clear would leave the old
            // depths in place.
            gl.DepthMask(true);
            // Colours are multiplied by their alpha, as the blend function of the models expects.
            gl.ClearColor(view.Bottom.R * view.Bottom.A, view.Bottom.G * view.Bottom.A, view.Bottom.B * view.Bottom.A, view.Bottom.A);
            gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
            // With equal colours the clear has already painted the whole sky.
            if (view.Top != view.Bottom)
            {
                sky.Draw(view);
            }
        }

        return viewport;
    }

    /// <summary>
    /// Does nothing without a target, so it can be called before each view and once more after the
    /// last command.
    /// </summary>
    private void EndTarget()
    {
        target?.End();
        target = null;
    }
}
