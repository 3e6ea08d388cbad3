using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Plays one sound at a time.</summary>
internal sealed unsafe class Voice
{
    private const int BytesPerSecond = Sound.SampleRate * 2 * sizeof(short);

    private readonly SDL_AudioStream* _stream;
    private Sound? _sound;
    private bool _loops;
    private int _position;

    public Voice(SDL_AudioDeviceID device)
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_S16, channels = 2, freq = Sound.SampleRate };
        _stream = SDL_CreateAudioStream(&format, null);
        SDL_BindAudioStream(device, _stream);
    }

    /// <summary>Identifies the current playback; 0 before the first.</summary>
    public int PlaybackId { get; private set; }

    public bool IsSilent => _sound == null && SDL_GetAudioStreamQueued(_stream) <= 0;

    public bool IsMusic => _sound != null && _loops;

    public void Play(int playbackId, Sound next, float volume, bool loop)
    {
        Stop();
        PlaybackId = playbackId;
        _sound = next.Samples.Length > 0 ? next : null;
        _loops = loop;
        _position = 0;
        SetVolume(volume);
        Feed();
    }

    public void SetVolume(float volume) => SDL_SetAudioStreamGain(_stream, volume);

    public void Stop()
    {
        _sound = null;
        SDL_ClearAudioStream(_stream);
    }

    /// <summary>Keeps about a second of audio queued, enough to survive a slow frame.</summary>
    public void Feed()
    {
        while (_sound != null && SDL_GetAudioStreamQueued(_stream) < BytesPerSecond)
        {
            int length = Math.Min(Sound.SampleRate, _sound.Samples.Length - _position);
            fixed (short* first = &_sound.Samples[_position])
            {
                SDL_PutAudioStreamData(_stream, (nint)first, length * sizeof(short));
            }

            _position += length;
            if (_position == _sound.Samples.Length)
            {
                _position = 0;
                if (!_loops)
                {
                    _sound = null;
                    SDL_FlushAudioStream(_stream);
                }
            }
        }
    }
}
