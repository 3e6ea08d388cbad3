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
    private StageTarget? target;

    public FramePainter(GraphicsCard card)
    {
        this.card = card;
        gl = card.Gl;
        textures = new TextureStore(card);
        models = new ModelPainter(card, textures);
        rectangles = new RectanglePainter(card, textures);
        sky = new SkyPainter(card);
        gl.Disable(EnableCap.Dither);
        gl.DepthFunc(DepthFunction.Lequal);
    }

    /// <param name="area">The part of the window, in pixels, that the game fills. The rest gets one colour.</param>
    public void Draw(Frame frame, Area window, Area area, Color bars)
    {
        card.DeleteForgotten();
        if (area != window)
        {
            gl.Disable(EnableCap.ScissorTest);
            gl.ClearColor(bars.R, bars.G, bars.B, 1);
            gl.Clear(ClearBufferMask.ColorBufferBit);
        }

        models.Take(frame);
        var view = default(View);
        var place = area;
        foreach (ref readonly var command in frame.Commands.Items)
        {
            switch (command.Step)
            {
                case DrawStep.View:
                    view = frame.Views[command.First];
                    place = Begin(view, area);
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

    /// <returns>The pixels that the view fills.</returns>
    private Area Begin(in View view, Area area)
    {
        EndTarget();
        if (view.Target is { } picture)
        {
            target = textures.TargetOf(picture);
            target.Begin();
            area = new Area(0, 0, picture.Width, picture.Height);
        }

        var place = Pixels.Round(new(
            area.X + view.Part.X * area.Width, area.Y + view.Part.Y * area.Height,
            view.Part.Width * area.Width, view.Part.Height * area.Height));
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

        models.Begin();
        rectangles.Begin();
        return place;
    }

    private void EndTarget()
    {
        target?.End();
        target = null;
    }
}
