using System.Numerics;

namespace Engine;

/// <summary>Builds each frame from the cameras and the UI, and submits it to the device.</summary>
internal sealed class Drawing
{
    private readonly Host host;
    private readonly Frame frame = new();
    private readonly WorldPainter worldRenderer;

    public Drawing(Host host)
    {
        this.host = host;
        worldRenderer = new WorldPainter(frame);
        Texts = new FloatingTextList(host);
    }

    /// <summary>Sky colours and fog of the main camera.</summary>
    public View Sky = new()
    {
        Top = Color.Hex("#5CC4F2"),
        Bottom = Color.Hex("#9FE3FA"),
        Fog = Color.Hex("#8EDCF8"),
        FogFrom = 35,
        FogTo = 80,
    };

    public SlotList<IDrawn> Things { get; } = new(static drawable => ref drawable.Slot);

    public List<ModelStage> Stages { get; } = [];

    public FloatingTextList Texts { get; }

    /// <summary>For cosmetic randomness only, so that visuals never affect gameplay rolls.</summary>
    public Dice Dice { get; } = new(1);

    public void Draw()
    {
        host.Cameras.Step(host.Clock.Delta);
        Texts.Step(host.Clock.Delta);
        Things.CloseGaps(); // also when headless, or the list would grow without bound
        if (host.Device == null)
        {
            return;
        }

        frame.Clear();
        worldRenderer.Begin();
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

    /// <summary>Drops cached references to models, so that released assets can be garbage collected.</summary>
    public void ForgetModels() => worldRenderer.ForgetModels();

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
        DrawView(view, stage.Camera.Eye, stage.Part.Size * stage.Pixels, stage);
    }

    private void Draw(IDrawn drawable)
    {
        try
        {
            drawable.Draw(worldRenderer);
        }
        catch (Exception exception)
        {
            host.Report(exception); // one failing drawable must not abort the frame
        }
    }

    private void DrawWorld()
    {
        var view = Sky;
        (view.Part, view.Clears, view.HasDepth) = (host.Screen.PartOfWindow, true, true);
        DrawView(view, host.Cameras.Eye, host.Screen.Size, null);
    }

    private void DrawView(View view, in Eye pose, Vector2 size, ModelStage? stage)
    {
        view.Matrix = pose.Matrix(size.X / size.Y);
        worldRenderer.Look(view, pose);
        for (int i = 0; i < Things.Count; i++)
        {
            if (Things[i] is { } drawable && (Stages.Count == 0 || ModelStage.Of(drawable.Place) == stage))
            {
                Draw(drawable);
            }
        }

        if (stage == null)
        {
            Texts.Draw(worldRenderer);
        }

        worldRenderer.Finish();
        if (stage == null)
        {
            host.Screen.DrawInWorld(frame, pose);
        }
    }
}
