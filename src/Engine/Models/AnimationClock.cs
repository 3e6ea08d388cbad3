using System.Numerics;

namespace Engine;

/// <summary>Moves all animators on. Clip events come whether or not anybody sees the model.</summary>
internal sealed class AnimationClock(Host host)
{
    /// <summary>Room to work out a pose of any model.</summary>
    public readonly Vector4[] Pose = new Vector4[Model.MostBones * 3];

    public SlotList<Animator> Animators { get; } = new(static animator => ref animator.Slot);

    public void Step() => Animators.Run(host, static animator => animator.Step());
}
