using Engine;

namespace Game;

/// <summary>Plays a clip whenever its object is switched on.</summary>
public sealed class AnimationSwitcher : Component
{
    public required string Clip { get; init; }

    public int Layer { get; init; }

    /// <summary>Of the clip's length, so long does it take over.</summary>
    public float TransitionDuration { get; init; }

    protected override void OnEnabled()
    {
        if (Object.FindBelow<Animator>() is { } animator)
        {
            float length = animator.Object.Find<ModelView>()?.Model?.Find(Clip)?.Length ?? 0;
            animator.Play(Clip, Layer, TransitionDuration * length);
        }
    }
}
