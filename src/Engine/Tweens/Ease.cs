namespace Engine;

/// <summary>How a tween gets from its start to its end.</summary>
public readonly struct Ease
{
    private readonly EaseKind kind;
    private readonly float overshoot;
    private readonly CurveKey[]? keys;

    private Ease(EaseKind kind, float overshoot = 1.70158f, CurveKey[]? keys = null) =>
        (this.kind, this.overshoot, this.keys) = (kind, overshoot, keys);

    public static Ease Linear => new(EaseKind.Linear);

    public static Ease InSine => new(EaseKind.InSine);

    public static Ease OutSine => new(EaseKind.OutSine);

    public static Ease InOutSine => new(EaseKind.InOutSine);

    public static Ease InQuad => new(EaseKind.InQuad);

    public static Ease OutQuad => new(EaseKind.OutQuad);

    public static Ease InOutQuad => new(EaseKind.InOutQuad);

    public static Ease InCubic => new(EaseKind.InCubic);

    public static Ease OutCubic => new(EaseKind.OutCubic);

    public static Ease InOutCubic => new(EaseKind.InOutCubic);

    public static Ease InQuart => new(EaseKind.InQuart);

    public static Ease OutQuart => new(EaseKind.OutQuart);

    public static Ease InOutQuart => new(EaseKind.InOutQuart);

    public static Ease InQuint => new(EaseKind.InQuint);

    public static Ease OutQuint => new(EaseKind.OutQuint);

    public static Ease InOutQuint => new(EaseKind.InOutQuint);

    public static Ease InExpo => new(EaseKind.InExpo);

    public static Ease OutExpo => new(EaseKind.OutExpo);

    public static Ease InOutExpo => new(EaseKind.InOutExpo);

    public static Ease InCirc => new(EaseKind.InCirc);

    public static Ease OutCirc => new(EaseKind.OutCirc);

    public static Ease InOutCirc => new(EaseKind.InOutCirc);

    public static Ease InBack => new(EaseKind.InBack);

    public static Ease OutBack => new(EaseKind.OutBack);

    public static Ease InOutBack => new(EaseKind.InOutBack);

    public static Ease InElastic => new(EaseKind.InElastic);

    public static Ease OutElastic => new(EaseKind.OutElastic);

    public static Ease InOutElastic => new(EaseKind.InOutElastic);

    public static Ease InBounce => new(EaseKind.InBounce);

    public static Ease OutBounce => new(EaseKind.OutBounce);

    public static Ease InOutBounce => new(EaseKind.InOutBounce);

    /// <summary>A way through keys in the order of their times, which run from 0 to 1.</summary>
    public static Ease Curve(params CurveKey[] keys) => new(EaseKind.Curve, 0, keys);

    /// <summary>How far a back ease goes beyond its end. 1.70158 is a tenth of the way.</summary>
    public Ease Overshoot(float amount) => new(kind, amount, keys);

    /// <summary>Where it is after a part of its time, both counted from 0 to 1.</summary>
    public float At(float part)
    {
        if (kind == EaseKind.Linear)
        {
            return part;
        }

        if (kind == EaseKind.Curve)
        {
            return OnCurve(part);
        }

        if (part is <= 0 or >= 1)
        {
            return part <= 0 ? 0 : 1; // exactly, whatever the formula's last digit
        }

        // Every family is known by its way in; out is the same seen from the end, and both are a half of each.
        var family = (EaseKind)((kind - EaseKind.InSine) / 3 * 3 + (int)EaseKind.InSine);
        return (kind - family) switch
        {
            0 => In(family, part),
            1 => 1 - In(family, 1 - part),
            _ => part < 0.5f ? In(family, part * 2) / 2 : 1 - In(family, 2 - part * 2) / 2,
        };
    }

    private float In(EaseKind family, float t)
    {
        switch (family)
        {
            case EaseKind.InSine:
                return 1 - MathF.Cos(t * MathF.PI / 2);
            case EaseKind.InQuad:
                return t * t;
            case EaseKind.InCubic:
                return t * t * t;
            case EaseKind.InQuart:
                return t * t * t * t;
            case EaseKind.InQuint:
                return t * t * t * t * t;
            case EaseKind.InExpo:
                return MathF.Pow(2, 10 * (t - 1));
            case EaseKind.InCirc:
                return 1 - MathF.Sqrt(1 - t * t);
            case EaseKind.InBack:
                float far = kind == EaseKind.InOutBack ? overshoot * 1.525f : overshoot;
                return t * t * ((far + 1) * t - far);
            case EaseKind.InElastic:
                return -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * MathF.Tau / 0.3f);
            default:
                return 1 - Bounce(1 - t);
        }
    }

    /// <summary>A ball that falls on its end: four arcs, each smaller.</summary>
    private static float Bounce(float t)
    {
        const float Steep = 7.5625f;
        var (middle, floor) = t switch
        {
            < 1 / 2.75f => (0f, 0f),
            < 2 / 2.75f => (1.5f / 2.75f, 0.75f),
            < 2.5f / 2.75f => (2.25f / 2.75f, 0.9375f),
            _ => (2.625f / 2.75f, 0.984375f),
        };
        return Steep * (t - middle) * (t - middle) + floor;
    }

    private float OnCurve(float part)
    {
        if (keys is not { Length: > 0 })
        {
            return part;
        }

        int next = 0;
        while (next < keys.Length && keys[next].Time <= part)
        {
            next++;
        }

        if (next == 0 || next == keys.Length)
        {
            return keys[Math.Min(next, keys.Length - 1)].Value;
        }

        var (a, b) = (keys[next - 1], keys[next]);
        float length = b.Time - a.Time;
        float t = (part - a.Time) / length;
        float rest = 1 - t;
        return rest * rest * ((1 + 2 * t) * a.Value + t * length * a.Out)
            + t * t * ((3 - 2 * t) * b.Value - rest * length * b.In);
    }
}
