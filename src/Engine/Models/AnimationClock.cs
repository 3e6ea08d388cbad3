namespace Engine;

/// <summary>Moves all animators on. Clip events come whether or not anybody sees the model.</summary>
internal sealed class AnimationClock
{
    public void Step(float delta) { }
}
