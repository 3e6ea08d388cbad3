using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>The time machine slider's place in the world, in front of the camera. Its children travel with the camera.</summary>
public sealed class TimeMachineCanvas : SceneObject
{
    /// <summary>Metres from the camera.</summary>
    private const float Depth = 7;

    private readonly SceneObject _handle = new() { Name = "Handle" };

    public TimeMachineCanvas() => Children = [_handle];

    /// <summary>The slider's handle on the screen; set by the slider.</summary>
    public Element? Target { get; set; }

    /// <summary>XP cubes become children while they fly to the handle.</summary>
    private bool IsCubeFlying => Children.Count > 1;

    /// <summary>The point that XP cubes fly to.</summary>
    public SceneObject GetHandle()
    {
        FollowSlider();
        return _handle;
    }

    protected override void LateUpdate()
    {
        if (IsCubeFlying)
        {
            FollowSlider();
        }
    }

    private void FollowSlider()
    {
        if (Target != null && Camera.Main != null)
        {
            WorldPosition = Camera.Main.ToWorld(new Vector2(Target.WorldPosition.X, Target.WorldPosition.Y), Depth);
        }
    }
}
