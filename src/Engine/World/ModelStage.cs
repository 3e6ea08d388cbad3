using System.Numerics;

namespace Engine;

/// <summary>Draws only what is below it, on clear ground, into a picture of its own, and only while it is active.</summary>
public sealed class ModelStage : SceneObject
{
    private Picture? picture;
    private Vector2 pixels = new(512, 512);

    public ModelStage() => Add(Camera);

    /// <summary>The size of its picture.</summary>
    public Vector2 Pixels
    {
        get => pixels;
        set => (pixels, picture) = (value, value == pixels ? picture : null);
    }

    public Camera Camera { get; } = new() { Name = "StageCamera" };

    /// <summary>The part of the picture that is drawn and shown, from 0 to 1, from the bottom left.</summary>
    public Area Part { get; set; } = Area.Whole;

    /// <summary>What it draws into. Images that show it take this.</summary>
    public Picture Picture => picture ??= new((int)pixels.X, (int)pixels.Y, hasPixels: false);

    /// <summary>The stage that a thing stands on, null for the world.</summary>
    internal static ModelStage? Of(SceneObject? thing)
    {
        for (; thing != null; thing = thing.Parent)
        {
            if (thing is ModelStage stage)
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
