using Engine;

namespace Game.Extras;

/// <summary>Plays an animation clip whenever its object is enabled.</summary>
public sealed class AnimationSwitcher : Component
{
    public required string Clip { get; init; }

    public int Layer { get; init; }

    /// <summary>Crossfade duration as a fraction of the clip's length.</summary>
    public float TransitionDuration { get; init; }

    protected override void OnEnabled()
    {
        if (Object.FindInTree<Animator>() is { } animator)
        {
            float length = animator.Object.Find<ModelView>()?.Model?.Find(Clip)?.Length ?? 0;
            animator.Play(Clip, Layer, TransitionDuration * length);
        }
    }
}
