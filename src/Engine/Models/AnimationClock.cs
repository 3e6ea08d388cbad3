using System.Numerics;

namespace Engine;

/// <summary>Advances all animators. Clip events fire even when the model is not visible.</summary>
internal sealed class AnimationClock(Host host)
{
    /// <summary>Scratch buffer large enough for the pose of any model.</summary>
    public readonly Vector4[] Pose = new Vector4[Model.MostBones * 3];

    public SlotList<Animator> Animators { get; } = new(static animator => ref animator.Slot);

    public void Step() => Animators.Run(host, static animator => animator.Step());
}
