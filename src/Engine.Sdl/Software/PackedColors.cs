using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Converts <see cref="Color.Packed"/> from and to floats, with channels from 0 to 255.</summary>
internal static class PackedColors
{
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector4 Unpack(uint color) =>
        Vector128.ConvertToSingle(Vector128.WidenLower(Vector128.WidenLower(Vector128.CreateScalarUnsafe(color).AsByte())).AsInt32()).AsVector4();

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static uint Pack(Vector4 color)
    {
        var channels = Vector128.ConvertToInt32(Vector4.Clamp(color + new Vector4(0.5f), Vector4.Zero, new(255)).AsVector128());
        var words = Vector128.Narrow(channels, channels).AsUInt16();
        return Vector128.Narrow(words, words).AsUInt32().ToScalar();
    }
}
