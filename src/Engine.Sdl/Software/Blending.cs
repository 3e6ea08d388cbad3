using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using System.Runtime.Intrinsics.X86;

namespace Engine;

/// <summary>Arithmetic with eight packed colours at a time; see <see cref="Color.Packed"/>.</summary>
internal static class Blending
{
    /// <summary>Puts premultiplied colours over others.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector256<uint> Over(Vector256<uint> top, Vector256<uint> bottom)
    {
        var transparency = AlphaOf(top) ^ Vector256.Create(0xFFFFFFFF);
        return top + Multiply(bottom, transparency);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector256<uint> Add(Vector256<uint> a, Vector256<uint> b) => Vector256.AddSaturate(a.AsByte(), b.AsByte()).AsUInt32();

    /// <summary>Multiplies each channel, where 255 stands for 1.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector256<uint> Multiply(Vector256<uint> a, Vector256<uint> b)
    {
        var even = Vector256.Create(0x00FF00FFu);
        var low = Round((a & even).AsUInt16() * (b & even).AsUInt16()) >> 8;
        var high = Round((a >> 8 & even).AsUInt16() * (b >> 8 & even).AsUInt16()) & Vector256.Create((ushort)0xFF00);
        return (low | high).AsUInt32();
    }

    /// <summary>Copies each colour's alpha to all of its channels.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector256<uint> AlphaOf(Vector256<uint> colors) => Spread(colors >> 24);

    /// <summary>Copies a value from 0 to 255 to all four channels.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector256<uint> Spread(Vector256<uint> values)
    {
        values |= values << 16;
        return values | values << 8;
    }

    /// <param name="amount">From 0 to 32767, in both halves of each element.</param>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector256<uint> Mix(Vector256<uint> from, Vector256<uint> to, Vector256<short> amount)
    {
        var even = Vector256.Create(0x00FF00FFu);
        var low = Mix((from & even).AsInt16(), (to & even).AsInt16(), amount);
        var high = Mix((from >> 8 & even).AsInt16(), (to >> 8 & even).AsInt16(), amount);
        return (low | high << 8).AsUInt32();
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<short> Mix(Vector256<short> from, Vector256<short> to, Vector256<short> amount) => from + Scale(to - from, amount);

    /// <summary>Multiplies by a fraction of 32768, and rounds.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<short> Scale(Vector256<short> value, Vector256<short> fraction)
    {
        if (Avx2.IsSupported)
        {
            return Avx2.MultiplyHighRoundScale(value, fraction);
        }

        // A difference of two channels fits in 9 bits, so 7 bits of the fraction remain.
        return (value * (fraction >> 8) + Vector256.Create((short)64)) >> 7;
    }

    /// <summary>255 times the rounded 255th part of a product, plus less than 256: its upper byte is the result.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<ushort> Round(Vector256<ushort> product)
    {
        product += Vector256.Create((ushort)128);
        return product + (product >> 8);
    }
}
