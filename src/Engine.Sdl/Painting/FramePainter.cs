using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws the frames of the engine.</summary>
internal sealed class FramePainter
{
    private readonly GraphicsCard card;
    private readonly GL gl;
    private readonly TextureStore textures;
    private readonly ModelPainter models;
    private readonly RectanglePainter rectangles;
    private readonly SkyPainter sky;
    private readonly FramesAhead ahead;
    private StageTarget? target;

    public FramePainter(GraphicsCard card)
    {
        this.card = card;
        gl = card.Gl;
        textures = new TextureStore(card);
        models = new ModelPainter(card, textures);
        rectangles = new RectanglePainter(card, textures);
        sky = new SkyPainter(card);
        ahead = new FramesAhead(gl);
        gl.Disable(EnableCap.Dither);
        gl.DepthFunc(DepthFunction.Lequal);
    }

    /// <param name="window">The window's size in pixels.</param>
    /// <param name="bars">The colour of what no view covers.</param>
    public void Draw(Frame frame, Vector2 window, Color bars)
    {
        ahead.Add();
        card.DeleteForgotten();
        if (LeavesBars(frame))
        {
            gl.Disable(EnableCap.ScissorTest);
            gl.ClearColor(bars.R, bars.G, bars.B, 1);
            gl.Clear(ClearBufferMask.ColorBufferBit);
        }

        models.Take(frame);
        var view = default(View);
        var place = default(Area);
        var last = DrawStep.View;
        foreach (ref readonly var command in frame.Commands.Items)
        {
            if (command.Step != last)
            {
                last = command.Step;
                models.Begin();
                rectangles.Begin();
            }

            switch (command.Step)
            {
                case DrawStep.View:
                    view = frame.Views[command.First];
                    place = Begin(view, window);
                    break;
                case DrawStep.Models or DrawStep.GlassModels:
                    models.Draw(frame, command, view);
                    break;
                case DrawStep.Rectangles:
                    rectangles.Draw(command, view, place);
                    break;
            }
        }

        EndTarget();
    }

    private static bool LeavesBars(Frame frame)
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

    /// <returns>The pixels that the view fills.</returns>
    private Area Begin(in View view, Vector2 size)
    {
        EndTarget();
        if (view.Target is { } picture)
        {
            target = textures.TargetOf(picture);
            target.Begin();
            size = new(picture.Width, picture.Height);
        }

        var place = Pixels.Round(new(
            view.Part.X * size.X, view.Part.Y * size.Y, view.Part.Width * size.X, view.Part.Height * size.Y));
        gl.Viewport((int)place.X, (int)place.Y, (uint)place.Width, (uint)place.Height);
        Pixels.Cut(gl, place);
        if (view.Clears)
        {
            gl.DepthMask(true);
            gl.ClearColor(view.Bottom.R * view.Bottom.A, view.Bottom.G * view.Bottom.A, view.Bottom.B * view.Bottom.A, view.Bottom.A);
            gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
            if (view.Top != view.Bottom)
            {
                sky.Draw(view);
            }
        }

        return place;
    }

    private void EndTarget()
    {
        target?.End();
        target = null;
    }
}
