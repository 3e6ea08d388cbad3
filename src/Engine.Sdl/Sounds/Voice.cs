using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Plays one sound at a time.</summary>
internal sealed unsafe class Voice
{
    private const int BytesPerSecond = Sound.SampleRate * 2 * sizeof(float);

    private readonly SDL_AudioStream* stream;
    private Sound? sound;
    private bool loops;
    private int position;

    public Voice(SDL_AudioDeviceID device)
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Sound.SampleRate };
        stream = SDL_CreateAudioStream(&format, null);
        SDL_BindAudioStream(device, stream);
    }

    /// <summary>Identifies the current playback; 0 before the first.</summary>
    public int Number { get; private set; }

    public bool IsSilent => sound == null && SDL_GetAudioStreamQueued(stream) <= 0;

    public bool IsMusic => sound != null && loops;

    public void Play(int playbackId, Sound next, float volume, bool loop)
    {
        Stop();
        (Number, sound, loops, position) = (playbackId, next.Samples.Length > 0 ? next : null, loop, 0);
        SetVolume(volume);
        Feed();
    }

    public void SetVolume(float volume) => SDL_SetAudioStreamGain(stream, volume);

    public void Stop()
    {
        sound = null;
        SDL_ClearAudioStream(stream);
    }

    /// <summary>Keeps about a second of audio queued, enough to survive a slow frame.</summary>
    public void Feed()
    {
        while (sound != null && SDL_GetAudioStreamQueued(stream) < BytesPerSecond)
        {
            int length = Math.Min(Sound.SampleRate, sound.Samples.Length - position);
            fixed (float* first = &sound.Samples[position])
            {
                SDL_PutAudioStreamData(stream, (nint)first, length * sizeof(float));
            }

            position += length;
            if (position == sound.Samples.Length)
            {
                position = 0;
                if (!loops)
                {
                    sound = null;
                    SDL_FlushAudioStream(stream);
                }
            }
        }
    }
}
