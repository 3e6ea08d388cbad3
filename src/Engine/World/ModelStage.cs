using System.Numerics;

namespace Engine;

/// <summary>Renders its descendants into a texture with a transparent background, while it is active.</summary>
public sealed class ModelStage : SceneObject
{
    private Picture? texture;
    private Vector2 resolution = new(512, 512);

    public ModelStage() => Add(Camera);

    /// <summary>The texture's size in pixels.</summary>
    public Vector2 Pixels
    {
        get => resolution;
        set => (resolution, texture) = (value, value == resolution ? texture : null);
    }

    public Camera Camera { get; } = new() { Name = "StageCamera" };

    /// <summary>The normalised part of the texture that is rendered and shown, with the origin at the bottom left.</summary>
    public Area Part { get; set; } = Area.Whole;

    /// <summary>The render target, for UI images to display.</summary>
    public Picture Picture => texture ??= new((int)resolution.X, (int)resolution.Y, hasPixels: false);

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

    internal override void ActivityChanged()
    {
        base.ActivityChanged();
        Host!.Drawing.Stages.Remove(this);
        if (ActiveInScene)
        {
            Host.Drawing.Stages.Add(this);
        }
    }
}
