namespace Engine;

/// <summary>Plays the clips of the model that its object shows. Layer 0 moves the body, layer 1 the arms over it.</summary>
public sealed class Animator : Component
{
    /// <summary>Start a clip, also the one that runs.</summary>
    /// <param name="fade">Seconds in which it takes over.</param>
    /// <param name="from">Seconds from the clip's start. With a fade of 0, in every frame, this scrubs.</param>
    public void Play(string clip, int layer = 0, float fade = 0.1f, float from = 0) { }

    public void Stop(int layer = 0) { }

    public Clip? Playing(int layer = 0) => null;

    /// <summary>How fast the clips run that follow a speed of this name. 1 is as they were made.</summary>
    public void SetSpeed(string name, float factor) { }

    /// <summary>Hear an event of the clips, with its number.</summary>
    public void On(string clipEvent, Action<int> handler) { }
}
