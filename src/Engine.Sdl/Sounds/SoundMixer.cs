using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Mixes a fixed number of voices. Without an audio device the game runs silently.</summary>
internal sealed class SoundMixer : IDisposable
{
    private const int VoiceCount = 32;

    private readonly SDL_AudioDeviceID device;
    private readonly Voice[] voices = [];
    private int lastPlaybackId;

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

        device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        if (device != 0)
        {
            voices = new Voice[VoiceCount];
            for (int i = 0; i < VoiceCount; i++)
            {
                voices[i] = new Voice(device);
            }
        }
    }

    /// <returns>A playback id for <see cref="SetVolume"/> and <see cref="Stop"/>.</returns>
    public int Play(Sound sound, float volume, bool loops)
    {
        lastPlaybackId++;
        AcquireVoice()?.Play(lastPlaybackId, sound, volume, loops);
        return lastPlaybackId;
    }

    public void SetVolume(int playbackId, float volume) => Find(playbackId)?.SetVolume(volume);

    public void Stop(int playbackId) => Find(playbackId)?.Stop();

    /// <summary>Refills the voices' streams. Call once per frame.</summary>
    public void Update()
    {
        foreach (var voice in voices)
        {
            voice.Feed();
        }
    }

    /// <summary>Pauses or resumes all audio, for example while the window is minimised.</summary>
    public void Pause(bool pause)
    {
        if (device == 0)
        {
            return;
        }

        if (pause)
        {
            SDL_PauseAudioDevice(device);
        }
        else
        {
            SDL_ResumeAudioDevice(device);
        }
    }

    public void Dispose()
    {
        if (device != 0)
        {
            SDL_CloseAudioDevice(device);
        }

        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private Voice? Find(int playbackId)
    {
        foreach (var voice in voices)
        {
            if (voice.Number == playbackId)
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
        foreach (var voice in voices)
        {
            if (voice.IsSilent)
            {
                return voice;
            }

            if (!voice.IsMusic && (oldest == null || voice.Number < oldest.Number))
            {
                oldest = voice;
            }
        }

        return oldest;
    }
}
