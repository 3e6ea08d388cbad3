namespace Engine;

/// <summary>Advances all animators. Clip events fire even when the model is not visible.</summary>
internal sealed class AnimationSystem(Host host)
{
    public SlotList<Animator> Animators { get; } = new(static animator => ref animator.Slot);

    public void Step() => Animators.ForEach(host, static animator => animator.Step());
}
