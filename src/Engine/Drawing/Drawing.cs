using System.Numerics;

namespace Engine;

/// <summary>Collects what the cameras and the screen show into one frame, and hands it to the device.</summary>
internal sealed class Drawing
{
    private readonly Host host;
    private readonly Frame frame = new();
    private readonly WorldPainter painter;

    public Drawing(Host host)
    {
        this.host = host;
        painter = new WorldPainter(frame);
        Texts = new FloatingTextList(host);
    }

    /// <summary>The live camera's colours and fog.</summary>
    public View Sky = new()
    {
        Top = Color.Hex("#5CC4F2"),
        Bottom = Color.Hex("#9FE3FA"),
        Fog = Color.Hex("#8EDCF8"),
        FogFrom = 35,
        FogTo = 80,
    };

    public SlotList<IDrawn> Things { get; } = new(static thing => ref thing.Slot);

    public List<ModelStage> Stages { get; } = [];

    public FloatingTextList Texts { get; }

    /// <summary>Chance for looks alone.</summary>
    public Dice Dice { get; } = new(1);

    public void Draw()
    {
        host.Cameras.Step(host.Clock.Delta);
        Texts.Step(host.Clock.Delta);
        Things.CloseGaps(); // also without a device, or the list would grow for ever
        if (host.Device == null)
        {
            return;
        }

        frame.Clear();
        painter.Begin();
        foreach (var stage in Stages)
        {
            DrawStage(stage);
        }

        if (host.Cameras.Main != null)
        {
            DrawWorld();
        }

        host.Screen.Draw(frame);
        host.Device.Draw(frame);
    }

    /// <summary>Assets were released: those that nobody shows any more must not live on here.</summary>
    public void ForgetModels() => painter.ForgetModels();

    private void DrawStage(ModelStage stage)
    {
        var view = new View
        {
            Target = stage.Picture,
            Part = stage.Part,
            Clears = true,
            Top = Color.Clear,
            Bottom = Color.Clear,
            HasDepth = true,
        };
        DrawThings(view, stage.Camera.Eye, stage.Part.Size * stage.Pixels, stage);
    }

    private void Draw(IDrawn thing)
    {
        try
        {
            thing.Draw(painter);
        }
        catch (Exception fault)
        {
            host.Report(fault); // the others are shown all the same
        }
    }

    private void DrawWorld()
    {
        var view = Sky;
        (view.Part, view.Clears, view.HasDepth) = (host.Screen.PartOfWindow, true, true);
        DrawThings(view, host.Cameras.Eye, host.Screen.Size, null);
    }

    private void DrawThings(View view, in Eye eye, Vector2 size, ModelStage? stage)
    {
        view.Matrix = eye.Matrix(size.X / size.Y);
        painter.Look(view, eye);
        for (int i = 0; i < Things.Count; i++)
        {
            if (Things[i] is { } thing && (Stages.Count == 0 || ModelStage.Of(thing.Place) == stage))
            {
                Draw(thing);
            }
        }

        if (stage == null)
        {
            Texts.Draw(painter);
        }

        painter.Finish();
        if (stage == null)
        {
            host.Screen.DrawInWorld(frame, eye);
        }
    }
}
