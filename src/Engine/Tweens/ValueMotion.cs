using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Moves a value through a getter and a setter. All values are up to four numbers, so they are counted alike.</summary>
internal sealed class ValueMotion<TTarget, TValue> : Motion
    where TTarget : class
{
    private Func<TTarget, TValue>? get;
    private Action<TTarget, TValue>? set;
    private Vector4 from, to;
    private bool isFromGiven;

    protected override int Parts => Unsafe.SizeOf<TValue>() / sizeof(float);

    public void Set(Func<TTarget, TValue> getter, Action<TTarget, TValue> setter, TValue end)
    {
        if (typeof(TValue) != typeof(float) && typeof(TValue) != typeof(Vector2)
            && typeof(TValue) != typeof(Vector3) && typeof(TValue) != typeof(Color))
        {
            throw new NotSupportedException($"{typeof(TValue).Name} can't be tweened: take float, Vector2, Vector3 or Color.");
        }

        (get, set, to, isFromGiven) = (getter, setter, Pack(end), false);
    }

    public override void Clear()
    {
        base.Clear();
        (get, set) = (null, null);
    }

    protected override void ReadStart()
    {
        if (!isFromGiven)
        {
            from = Pack(get!((TTarget)Target));
        }
    }

    protected override void WriteStart(Vector4 value)
    {
        (from, isFromGiven) = (Pack(Unpack(value)), true);
        Write(0);
    }

    protected override float Way() => Vector4.Distance(from, to);

    // At the very end it is exactly the value that was asked for.
    protected override void Write(float part) =>
        set!((TTarget)Target, Unpack(part == 1 ? to : from + (to - from) * part));

    private static Vector4 Pack(TValue value)
    {
        var packed = Vector4.Zero;
        Unsafe.As<Vector4, TValue>(ref packed) = value;
        return packed;
    }

    private static TValue Unpack(Vector4 packed) => Unsafe.As<Vector4, TValue>(ref packed);
}
