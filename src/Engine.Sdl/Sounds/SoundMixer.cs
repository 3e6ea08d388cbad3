using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Mixes a fixed number of voices. Without an audio device the game runs silently.</summary>
internal sealed class SoundMixer : IDisposable
{
    private const int VoiceCount = 32;

    private readonly SDL_AudioDeviceID _device;
    private readonly Voice[] _voices = [];
    private int _lastPlaybackId;

    /// <param name="isMuted">True to use the dummy driver instead of opening a real audio device.</param>
    public unsafe SoundMixer(bool isMuted)
    {
        if (isMuted)
        {
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy");
        }

        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            return;
        }

        _device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        if (_device != 0)
        {
            _voices = new Voice[VoiceCount];
            for (int i = 0; i < VoiceCount; i++)
            {
                _voices[i] = new Voice(_device);
            }
        }
    }

    /// <returns>A playback id for <see cref="SetVolume"/> and <see cref="Stop"/>.</returns>
    public int Play(Sound sound, float volume, bool loops)
    {
        _lastPlaybackId++;
        AcquireVoice()?.Play(_lastPlaybackId, sound, volume, loops);
        return _lastPlaybackId;
    }

    public void SetVolume(int playbackId, float volume) => Find(playbackId)?.SetVolume(volume);

    public void Stop(int playbackId) => Find(playbackId)?.Stop();

    /// <summary>Refills the voices' streams. Call once per frame.</summary>
    public void Update()
    {
        foreach (var voice in _voices)
        {
            voice.Feed();
        }
    }

    /// <summary>Pauses or resumes all audio, for example while the window is minimised.</summary>
    public void Pause(bool pause)
    {
        if (_device == 0)
        {
            return;
        }

        if (pause)
        {
            SDL_PauseAudioDevice(_device);
        }
        else
        {
            SDL_ResumeAudioDevice(_device);
        }
    }

    public void Dispose()
    {
        if (_device != 0)
        {
            SDL_CloseAudioDevice(_device);
        }

        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private Voice? Find(int playbackId)
    {
        foreach (var voice in _voices)
        {
            if (voice.PlaybackId == playbackId)
            {
                return voice;
            }
        }

        return null;
    }

    /// <summary>Returns an idle voice, or else steals the oldest. Looping voices are never stolen.</summary>
    private Voice? AcquireVoice()
    {
        Voice? oldest = null;
        foreach (var voice in _voices)
        {
            if (voice.IsSilent)
            {
                return voice;
            }

            if (!voice.IsMusic && (oldest == null || voice.PlaybackId < oldest.PlaybackId))
            {
                oldest = voice;
            }
        }

        return oldest;
    }
}
