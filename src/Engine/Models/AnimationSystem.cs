using System.Numerics;

namespace Engine;

/// <summary>Advances all animators. Clip events fire even when the model is not visible.</summary>
internal sealed class AnimationSystem(Host host)
{
    /// <summary>Scratch buffer large enough for the pose of any model.</summary>
    public readonly Vector4[] ScratchPose = new Vector4[Model.MaxBones * 3];

    public SlotList<Animator> Animators { get; } = new(static animator => ref animator.Slot);

    public void Step() => Animators.ForEach(host, static animator => animator.Step());
}
