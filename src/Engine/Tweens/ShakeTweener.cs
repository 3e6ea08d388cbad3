using System.Numerics;

namespace Engine;

/// <summary>Punch and shake tweens: the value oscillates between peaks and ends exactly at its start.</summary>
internal sealed class ShakeTweener : TransformTweener
{
    private Vector3 _punch;
    private int _swings;
    private float _strength, _randomness;
    private bool _isShake, _fades;
    private uint _seed;

    public void SetPunch(TransformChannel channel, Vector3 offset, int count)
    {
        Channel = channel;
        _punch = offset;
        _swings = count;
        _fades = true;
        _isShake = false;
    }

    public void SetShake(TransformChannel channel, float amplitude, int count, float degrees, bool fade)
    {
        Channel = channel;
        _strength = amplitude;
        _swings = count;
        _randomness = degrees;
        _fades = fade;
        _seed = (uint)Version * 7919;
        _isShake = true;
    }

    protected override void Write(float progress)
    {
        progress -= MathF.Floor(progress);

        // A punch's oscillations get longer as it decays; a shake's are all equally long.
        float phase = _isShake
            ? progress * _swings
            : (MathF.Sqrt(1 + 4 * progress * _swings * (_swings + 1)) - 1) / 2;
        int swing = Math.Min((int)phase, _swings - 1);
        float within = phase - swing;
        within = swing == 0 ? MathF.Sin(within * MathF.PI / 2) : (1 - MathF.Cos(within * MathF.PI)) / 2;
        ApplyOffset(progress == 0 ? Vector3.Zero : Vector3.Lerp(Peak(swing), Peak(swing + 1), within));
    }

    /// <summary>The offset at the peak of an oscillation.</summary>
    private Vector3 Peak(int swing)
    {
        if (swing == 0 || swing == _swings)
        {
            return Vector3.Zero;
        }

        float decay = _fades ? 1 - (swing - 1) / (float)_swings : 1;
        if (!_isShake)
        {
            return _punch * (swing % 2 == 1 ? decay : -decay);
        }

        // Oscillate along one axis with a random deviation. The plane is tilted so that x, y and z all move.
        float angle = float.DegreesToRadians(Noise(0) * 180 + swing * 180 + Noise(swing) * _randomness);
        var (sin, cos) = MathF.SinCos(angle);
        return new Vector3(cos * 0.70710678f, sin, cos * 0.70710678f) * (_strength * decay);
    }

    /// <summary>A hash in [-1, 1]. Visual effects must not consume numbers from the gameplay RNG.</summary>
    private float Noise(int swing)
    {
        uint mixed = (_seed + (uint)swing) * 0x9E3779B1;
        mixed = (mixed ^ mixed >> 15) * 0x85EBCA77;
        mixed ^= mixed >> 13;
        return (mixed & 0xFFFFFF) / (float)0x7FFFFF - 1;
    }
}
