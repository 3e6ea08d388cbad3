/*
 * Reads a start value through a getter and writes interpolated values through a setter, doing the
 * arithmetic on a Vector4 so that one class serves four types. Set comes first, because it
 * supplies the delegates and the end value. WriteStart pins a start value that ReadStart then
 * leaves alone until the next Set.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Tweens a value through a getter and a setter. All supported types are packed into a Vector4.</summary>
internal sealed class ValueMotion<TTarget, TValue> : Motion
    where TTarget : class
{
    private Func<TTarget, TValue>? get;
    private Action<TTarget, TValue>? set;
    private Vector4 from, to;
    private bool hasExplicitStart;

    /// <summary>
    /// Counts floats by size: a Vector3 has 12 bytes, which gives 3.
    /// </summary>
    protected override int Parts => Unsafe.SizeOf<TValue>() / sizeof(float);

    public void Set(Func<TTarget, TValue> getter, Action<TTarget, TValue> setter, TValue end)
    {
        if (typeof(TValue) != typeof(float) && typeof(TValue) != typeof(Vector2)
            && typeof(TValue) != typeof(Vector3) && typeof(TValue) != typeof(Color))
        {
            throw new NotSupportedException($"{typeof(TValue).Name} cannot be tweened: use float, Vector2, Vector3 or Color.");
        }

        (get, set, to, hasExplicitStart) = (getter, setter, Pack(end), false);
    }

    public override void Clear()
    {
        base.Clear();
        (get, set) = (null, null);
    }

    protected override void ReadStart()
    {
        if (!hasExplicitStart)
        {
            from = Pack(get!((TTarget)Target));
        }
    }

    /// <summary>
    /// Unpacking and repacking zeroes the components that TValue lacks. Stray ones would otherwise
    /// count in Way, since Pack leaves them at zero in the end value.
    /// </summary>
    protected override void WriteStart(Vector4 value)
    {
        (from, hasExplicitStart) = (Pack(Unpack(value)), true);
        Write(0);
    }

    protected override float Way() => Vector4.Distance(from, to);

    // Write the end value exactly, free of rounding errors.
    protected override void Write(float progress) =>
        set!((TTarget)Target, Unpack(progress == 1 ? to : from + (to - from) * progress));

    private static Vector4 Pack(TValue value)
    {
        var packed = Vector4.Zero;
        Unsafe.As<Vector4, TValue>(ref packed) = value;
        return packed;
    }

    private static TValue Unpack(Vector4 packed) => Unsafe.As<Vector4, TValue>(ref packed);
}
