using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Plays many sounds at once. On a machine without sound it stays silent, and the game goes on.</summary>
internal sealed class SoundMixer : IDisposable
{
    private const int VoiceCount = 32;

    private readonly SDL_AudioDeviceID device;
    private readonly Voice[] voices = [];
    private int lastNumber;

    /// <param name="isMute">Nobody listens: decode and count, but don't look for a loudspeaker.</param>
    public unsafe SoundMixer(bool isMute)
    {
        if (isMute)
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

    /// <returns>The number of this playing, for the other methods.</returns>
    public int Play(Sound sound, float volume, bool loops)
    {
        lastNumber++;
        FreeVoice()?.Play(lastNumber, sound, volume, loops);
        return lastNumber;
    }

    public void SetVolume(int number, float volume) => Find(number)?.SetVolume(volume);

    public void Stop(int number) => Find(number)?.Stop();

    /// <summary>Call in every frame.</summary>
    public void Update()
    {
        foreach (var voice in voices)
        {
            voice.Feed();
        }
    }

    /// <summary>Hold all sounds where they are, while nobody sees the game.</summary>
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

    private Voice? Find(int number)
    {
        foreach (var voice in voices)
        {
            if (voice.Number == number)
            {
                return voice;
            }
        }

        return null;
    }

    /// <summary>A silent voice, or the one that has played longest. Music is never cut.</summary>
    private Voice? FreeVoice()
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
