using System.Numerics;

namespace Engine;

/// <summary>Renders its descendants into a texture with a transparent background, while it is active.</summary>
public sealed class ModelStage : SceneObject
{
    private Texture? _texture;
    private Vector2 _resolution = new(512, 512);

    public ModelStage() => Add(Camera);

    /// <summary>The texture's size in pixels.</summary>
    public Vector2 Resolution
    {
        get => _resolution;
        set
        {
            if (_resolution != value)
            {
                _resolution = value;
                _texture = null;
            }
        }
    }

    public Camera Camera { get; } = new() { Name = "StageCamera" };

    /// <summary>The normalised part of the texture that is rendered and shown, with the origin at the bottom left.</summary>
    public Rect Viewport { get; set; } = Rect.Unit;

    /// <summary>The render target, for UI images to display.</summary>
    public Texture Texture => _texture ??= new((int)_resolution.X, (int)_resolution.Y, hasPixels: false);

    /// <summary>The stage that contains the object, or null if the object is in the world.</summary>
    internal static ModelStage? Of(SceneObject? sceneObject)
    {
        for (; sceneObject != null; sceneObject = sceneObject.Parent)
        {
            if (sceneObject is ModelStage stage)
            {
                return stage;
            }
        }

        return null;
    }

    internal override void OnActiveChanged()
    {
        base.OnActiveChanged();
        Host!.Renderer.Stages.Remove(this);
        if (ActiveInScene)
        {
            Host.Renderer.Stages.Add(this);
        }
    }
}
