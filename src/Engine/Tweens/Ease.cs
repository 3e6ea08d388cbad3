/*
 * Turns linear progress into eased progress. A static property picks the kind, Overshoot returns a
 * copy with another strength, and Evaluate does the work: it settles Linear and the end points
 * first, then finds the kind's family and its variant by enum arithmetic. In holds one formula per
 * family, and the Out and InOut variants are derived from it by mirroring and halving. The struct
 * is immutable, so a value can be shared freely.
 */
namespace Engine;

/// <summary>An easing function: maps a tween's normalised time to its progress.</summary>
public readonly struct Ease
{
    private readonly EaseKind _kind;
    /// <summary>
    /// Read only by the Back family; the other kinds carry it without effect.
    /// </summary>
    private readonly float _overshoot;

    private Ease(EaseKind kind, float overshoot = 1.70158f) => (_kind, _overshoot) = (kind, overshoot);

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

    /// <summary>Sets the overshoot of a Back ease. The default, 1.70158, overshoots by 10%.</summary>
    public Ease Overshoot(float amount) => new(_kind, amount);

    /// <summary>The eased value at a normalised time from 0 to 1.</summary>
    public float Evaluate(float progress)
    {
        // Linear isn't clamped: a progress of 1.2 comes back as 1.2, whereas the other kinds stop
        // at 0 and 1.
        if (_kind == EaseKind.Linear)
        {
            return progress;
        }

        // Some formulas miss the ends, such as InExpo, which gives 2^-10 rather than 0 at time 0.
        // This also keeps the t passed to In within 0 to 1, which the square root of InCirc needs.
        if (progress is <= 0 or >= 1)
        {
            return progress <= 0 ? 0 : 1; // exact end points, free of rounding errors
        }

        // Each family is defined by its In function: Out is its mirror image, and InOut joins a half of each.
        var family = (EaseKind)((_kind - EaseKind.InSine) / 3 * 3 + (int)EaseKind.InSine);
        // The difference is 0 for In, 1 for Out and 2 for InOut, so EaseKind must list each family
        // in that order, in unbroken threes from InSine on. With Quad, a progress of 0.25 gives
        // 0.0625, 0.4375 and 0.125.
        return (_kind - family) switch
        {
            0 => In(family, progress),
            1 => 1 - In(family, 1 - progress),
            _ => progress < 0.5f ? In(family, progress * 2) / 2 : 1 - In(family, 2 - progress * 2) / 2,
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
                // InOut halves each curve and would halve the overshoot too; the factor makes up
                // for it, so the default strength still overshoots by about 10%.
                float strength = _kind == EaseKind.InOutBack ? _overshoot * 1.525f : _overshoot;
                return t * t * ((strength + 1) * t - strength);
            case EaseKind.InElastic:
                return -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * MathF.Tau / 0.3f);
            default:
                // The Bounce family is defined by its Out curve, so it is mirrored here; for
                // OutBounce, Evaluate mirrors it back.
                return 1 - Bounce(1 - t);
        }
    }

    /// <summary>The OutBounce curve: four parabolic arcs of decreasing height.</summary>
    private static float Bounce(float t)
    {
        const float Steepness = 7.5625f;
        // Each arc has its lowest point at center, with the value floor, and the arcs meet at 1.
        // As the steepness is 2.75 squared, the second arc ends at 0.5 * 0.5 + 0.75 = 1. Change
        // these numbers together, or the curve jumps.
        var (center, floor) = t switch
        {
            < 1 / 2.75f => (0f, 0f),
            < 2 / 2.75f => (1.5f / 2.75f, 0.75f),
            < 2.5f / 2.75f => (2.25f / 2.75f, 0.9375f),
            _ => (2.625f / 2.75f, 0.984375f),
        };
        return Steepness * (t - center) * (t - center) + floor;
    }
}
