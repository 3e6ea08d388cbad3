using System.Numerics;
using Engine;

namespace Game.Ui;

/// <summary>A small 3D scene with its own camera, shown by a <see cref="Kit.Stage"/>. Models go under <see cref="Stage"/>.</summary>
public class ModelToRawTextureRenderer : SceneObject
{
    private const float FieldOfView = 20, Pitch = 11, PedestalSpacing = 2.15f, PedestalSetback = 1.5f;

    public ModelToRawTextureRenderer()
    {
        Add(Stage);
        Frame(3, 1);
    }

    public ModelStage Stage { get; } = new();

    /// <summary>Binds the image that shows the stage, and sizes the texture for it.</summary>
    public virtual void Setup(StageImage targetRawImage)
    {
        // Half again as many pixels as the window shows smooth the edges of the models.
        float pixelsPerUnit = Math.Clamp(Screen.Viewport.Width / Screen.Width * 1.5f, 0.75f, 1.25f);
        Stage.Resolution = Vector2.Max(Vector2.One, Vector2.Round(targetRawImage.ActualSize * pixelsPerUnit));
        targetRawImage.Stage = Stage;
    }

    public virtual void ToggleRendering(bool status) => Stage.Active = status;

    /// <summary>Renders into a part of the texture, which the image stretches over its whole area.</summary>
    public void OverrideCameraRectComponents(CameraRectComponents rect) => Stage.Viewport = new(rect.X, rect.Y, rect.Width, rect.Height);

    /// <summary>Aims the camera from the front and slightly above.</summary>
    /// <param name="visibleHeight">The metres from the bottom of the picture to its top.</param>
    /// <param name="centerHeight">The height in metres at the centre of the picture.</param>
    public void Frame(float visibleHeight, float centerHeight)
    {
        float distance = visibleHeight / 2 / MathF.Tan(float.DegreesToRadians(FieldOfView / 2));
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Pitch));
        var camera = Stage.Camera;
        camera.FieldOfView = FieldOfView;
        camera.LocalAngles = new(Pitch, 0, 0);
        camera.LocalPosition = new(0, centerHeight + sin * distance, -cos * distance);
    }

    /// <summary>Adds pedestals from left to right, the outer ones further back, and frames them.</summary>
    /// <param name="aspect">The picture's width divided by its height.</param>
    public List<Pedestal> AddPedestals(int count, float aspect)
    {
        var pedestals = new List<Pedestal>();
        for (int i = 0; i < count; i++)
        {
            float offset = i - (count - 1) / 2f;
            pedestals.Add(Stage.Add(new Pedestal { LocalPosition = new(offset * PedestalSpacing, 0, MathF.Floor(MathF.Abs(offset)) * PedestalSetback) }));
        }

        Frame(MathF.Max(3.1f, count * PedestalSpacing / aspect), 0.95f);
        return pedestals;
    }

    /// <summary>Projects a point of the stage into the picture, from -1 to 1 on both axes.</summary>
    public Vector2 Project(Vector3 point, float aspect)
    {
        var camera = Stage.Camera;
        var local = Vector3.Transform(point - camera.LocalPosition, Quaternion.Inverse(camera.LocalRotation));
        float halfHeight = local.Z * MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2));
        return new(local.X / (halfHeight * aspect), local.Y / halfHeight);
    }
}
