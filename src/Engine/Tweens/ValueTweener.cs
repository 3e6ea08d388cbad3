/*
 * Supplies the value access for Tweener's timing: Begin captures the start through ReadStart, then
 * each applied step ends in Write. Prepare must have set Target and Set the delegates before
 * StartFrom, which calls the setter at once. Progress isn't limited to 0 to 1: the second
 * incremental loop ends at 2, twice the distance from the start.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Tweens a value through a getter and a setter. All supported types are packed into a Vector4.</summary>
internal sealed class ValueTweener<TTarget, TValue> : Tweener
    where TTarget : class
{
    private Func<TTarget, TValue>? _get;
    private Action<TTarget, TValue>? _set;
    private Vector4 _from, _to;
    private bool _hasExplicitStart;

    protected override int ComponentCount => Unsafe.SizeOf<TValue>() / sizeof(float);

    public void Set(Func<TTarget, TValue> getter, Action<TTarget, TValue> setter, TValue end)
    {
        if (typeof(TValue) != typeof(float) && typeof(TValue) != typeof(Vector2)
            && typeof(TValue) != typeof(Vector3) && typeof(TValue) != typeof(Color))
        {
            throw new NotSupportedException($"{typeof(TValue).Name} cannot be tweened: use float, Vector2, Vector3 or Color.");
        }

        _get = getter;
        _set = setter;
        _to = Pack(end);
        _hasExplicitStart = false;
    }

    public override void Clear()
    {
        base.Clear();
        _get = null;
        _set = null;
    }

    /// <summary>
    /// Runs twice for a speed-based tween, from ResolveDuration and again from Begin, so an
    /// explicit start must survive both calls.
    /// </summary>
    protected override void ReadStart()
    {
        if (!_hasExplicitStart)
        {
            _from = Pack(_get!((TTarget)Target));
        }
    }

    protected override void WriteStart(Vector4 value)
    {
        // The round trip zeroes components beyond TValue, which would otherwise distort Distance.
        _from = Pack(Unpack(value));
        _hasExplicitStart = true;
        Write(0);
    }

    /// <summary>
    /// ResolveDuration divides this by Speed: from 0 to 10 at speed 5 takes 2 seconds.
    /// </summary>
    protected override float Distance() => Vector4.Distance(_from, _to);

    // Write the end value exactly, free of rounding errors.
    protected override void Write(float progress) =>
        _set!((TTarget)Target, Unpack(progress == 1 ? _to : _from + (_to - _from) * progress));

    private static Vector4 Pack(TValue value)
    {
        var packed = Vector4.Zero;
        Unsafe.As<Vector4, TValue>(ref packed) = value;
        return packed;
    }

    private static TValue Unpack(Vector4 packed) => Unsafe.As<Vector4, TValue>(ref packed);
}
