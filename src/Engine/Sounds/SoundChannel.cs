namespace Engine;

/// <summary>Plays one sound at a time; a new sound stops the previous one. Runs on the host's clock, so it also works in headless tests.</summary>
public sealed class SoundChannel
{
    private Sound? _sound;
    private bool _isLooping;
    private double _endTime;
    private int _voice;
    private float _volume = 1;

    /// <summary>From 0 to 1.</summary>
    public float Volume
    {
        get => _volume;
        set
        {
            _volume = Math.Clamp(value, 0, 1);
            if (Playing != null)
            {
                Host.Current.Device?.SetVolume(_voice, _volume);
            }
        }
    }

    /// <summary>Takes effect with the next <see cref="Play"/>.</summary>
    public bool Loops { get; set; }

    /// <summary>The current sound, or null after it has ended. Also tracked when headless.</summary>
    public Sound? Playing => _sound != null && (_isLooping || Host.Current.Clock.RealTime < _endTime) ? _sound : null;

    /// <summary>Plays a sound from the start. Null only stops the current sound.</summary>
    public void Play(Sound? next)
    {
        Stop();
        if (next == null)
        {
            return;
        }

        var host = Host.Current;
        _sound = next;
        _isLooping = Loops;
        _endTime = host.Clock.RealTime + next.Length;
        _voice = host.Device?.Play(next, _volume, _isLooping) ?? 0;
    }

    public void Stop()
    {
        if (Playing != null)
        {
            Host.Current.Device?.Stop(_voice);
        }

        _sound = null;
    }
}
