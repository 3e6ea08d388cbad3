namespace Engine;

/// <summary>Plays one sound at a time: a new one cuts the old one. Its time is the host's, so tests hear what a player would.</summary>
public sealed class Speaker
{
    private Sound? sound;
    private bool repeats;
    private double end;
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

    /// <summary>Whether the next sound starts again at its end.</summary>
    public bool Loops { get; set; }

    /// <summary>What would be heard now, also without a device.</summary>
    public Sound? Playing => sound != null && (repeats || Host.Current.Clock.Real < end) ? sound : null;

    /// <summary>Play a sound from its start. Null only ends the old one.</summary>
    public void Play(Sound? next)
    {
        Stop();
        if (next == null)
        {
            return;
        }

        var host = Host.Current;
        (sound, repeats, end) = (next, Loops, host.Clock.Real + next.Length);
        voice = host.Device?.Play(next, volume, repeats) ?? 0;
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
