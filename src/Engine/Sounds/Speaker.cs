namespace Engine;

/// <summary>Plays one sound at a time; a new sound stops the previous one. Runs on the host's clock, so it also works in headless tests.</summary>
public sealed class Speaker
{
    private Sound? sound;
    private bool isLooping;
    private double endTime;
    private int voice;
    private float volume = 1;

    /// <summary>From 0 to 1.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = Math.Clamp(value, 0, 1);
            if (Playing != null)
            {
                Host.Current.Device?.SetVolume(voice, volume);
            }
        }
    }

    /// <summary>Takes effect with the next <see cref="Play"/>.</summary>
    public bool Loops { get; set; }

    /// <summary>The current sound, or null after it has ended. Also tracked when headless.</summary>
    public Sound? Playing => sound != null && (isLooping || Host.Current.Clock.Real < endTime) ? sound : null;

    /// <summary>Plays a sound from the start. Null only stops the current sound.</summary>
    public void Play(Sound? next)
    {
        Stop();
        if (next == null)
        {
            return;
        }

        var host = Host.Current;
        (sound, isLooping, endTime) = (next, Loops, host.Clock.Real + next.Length);
        voice = host.Device?.Play(next, volume, isLooping) ?? 0;
    }

    public void Stop()
    {
        if (Playing != null)
        {
            Host.Current.Device?.Stop(voice);
        }

        sound = null;
    }
}
