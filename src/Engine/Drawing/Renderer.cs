/*
 * Advances cameras and floating texts, then turns the registered drawables, stages and UI into one
 * frame for the device. Draw is the per-frame entry point: it fills the stages' textures, then the
 * main camera's view, then the UI, and submits the result last. Stages and the world both go
 * through DrawView, where a null stage means the world. The world renderer holds the same frame
 * object that the UI draws into, so the order of calls decides the order of content.
 */
using System.Numerics;

namespace Engine;

/// <summary>Builds each frame from the cameras and the UI, and submits it to the device.</summary>
internal sealed class Renderer
{
    private readonly Host _host;
    private readonly Frame _frame = new();
    private readonly WorldRenderer _worldRenderer;
    private readonly TextSpace _texts = new();

    public Renderer(Host host)
    {
        _host = host;
        _worldRenderer = new WorldRenderer(_frame);
        FloatingTexts = new FloatingTextList(host);
    }

    /// <summary>Sky colours and fog of the main camera.</summary>
    public RenderView Sky = new()
    {
        SkyTop = Color.FromHex("#5CC4F2"),
        SkyBottom = Color.FromHex("#9FE3FA"),
        FogColor = Color.FromHex("#8EDCF8"),
        FogStart = 35,
        FogEnd = 80,
    };

    public SlotList<SceneItem> Drawables { get; } = new(static item => ref item.DrawSlot);

    public List<ModelStage> Stages { get; } = [];

    public FloatingTextList FloatingTexts { get; }

    /// <summary>For cosmetic randomness only, so that visuals never affect gameplay rolls.</summary>
    public Rng Rng { get; } = new(1);

    public void Draw()
    {
        // Runs before the device check, so cameras move and floating texts expire without a device
        // too.
        _host.Cameras.Step(_host.Clock.Delta);
        FloatingTexts.Step(_host.Clock.Delta);
        Drawables.Compact(); // also when headless, or the list would grow without bound
        if (_host.Device == null)
        {
            return;
        }

        _frame.Clear();
        _frame.GameViewport = _host.Ui.Viewport;
        _frame.BackdropColor = Sky.SkyTop;
        _worldRenderer.Begin();
        foreach (var stage in Stages)
        {
            DrawStage(stage);
        }

        // Without a main camera, the stages and the UI are still drawn.
        if (_host.Cameras.Main != null)
        {
            DrawWorld();
        }

        _host.Ui.Draw(_frame);
        _host.Device.Draw(_frame);
    }

    /// <summary>Drops cached references to models, so that released assets can be garbage collected.</summary>
    public void ClearModelCache() => _worldRenderer.ClearModelCache();

    private void DrawStage(ModelStage stage)
    {
        var view = new RenderView
        {
            Target = stage.Texture,
            Viewport = stage.Viewport,
            Clears = true,
            SkyTop = Color.Clear,
            SkyBottom = Color.Clear,
            HasDepth = true,
        };
        DrawView(view, stage.Camera.CurrentPose, stage.Viewport.Size * stage.Resolution, stage);
    }

    private void Draw(SceneItem drawable)
    {
        try
        {
            drawable.Draw(_worldRenderer);
        }
        catch (Exception exception)
        {
            _host.ReportError(exception); // one failing drawable must not abort the frame
        }
    }

    private void DrawWorld()
    {
        // Copies the struct, so the changes below don't leak into the shared sky settings. Target
        // stays as set there.
        var view = Sky;
        view.Viewport = _host.Ui.Viewport;
        view.Clears = true;
        view.HasDepth = true;
        DrawView(view, _host.Cameras.CurrentPose, _host.Ui.Size, null);
    }

    private void DrawView(RenderView view, in CameraPose pose, Vector2 size, ModelStage? stage)
    {
        view.ViewProjection = pose.ViewProjection(size.X / size.Y);
        // For the world, the height of the viewport in window pixels: half of a 1080 pixel window
        // gives 540. Draw has already returned if there is no device.
        _worldRenderer.BeginView(view, pose, stage == null ? view.Viewport.Height * _host.Device!.WindowSize.Y : float.PositiveInfinity);
        for (int i = 0; i < Drawables.Count; i++)
        {
            // Empty slots are skipped. Without stages everything belongs to the world, which saves
            // the lookup; otherwise a drawable appears only in its own stage, or in the world if
            // it has none.
            if (Drawables[i] is { } drawable && (Stages.Count == 0 || ModelStage.Of(drawable.ParentObject) == stage))
            {
                Draw(drawable);
            }
        }

        // Canvases are arranged first, so floating texts look for room in what is left. The texts
        // add quads to the world renderer and so must come before EndView.
        if (stage == null)
        {
            _texts.Begin(view.ViewProjection, size);
            _host.Ui.WorldCanvases.Arrange(pose, _texts);
            FloatingTexts.Draw(_worldRenderer, _texts);
        }

        _worldRenderer.EndView();
        if (stage == null)
        {
            _host.Ui.WorldCanvases.Draw(_frame, pose.Position);
        }
    }
}
