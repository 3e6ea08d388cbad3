using System.Numerics;

namespace Engine;

/// <summary>Moves all animators on. Clip events come whether or not anybody sees the model.</summary>
internal sealed class AnimationClock(Host host)
{
    /// <summary>Room to work out a pose of any model.</summary>
    public readonly Vector4[] Pose = new Vector4[Model.MostBones * 3];

    public SlotList<Animator> Animators { get; } = new();

    public void Step(float delta)
    {
        Animators.CloseGaps();
        int end = Animators.Count;
        int next = 0;
        while (next < end)
        {
            try
            {
                while (next < end)
                {
                    Animators[next++]?.Step(delta);
                }
            }
            catch (Exception fault)
            {
                host.Report(fault); // it ends only this step of this animator
            }
        }
    }
}
