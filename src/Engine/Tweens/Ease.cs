namespace Engine;

/// <summary>How a tween gets from its start to its end.</summary>
public readonly partial struct Ease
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
    public float At(float part) => part;
}
