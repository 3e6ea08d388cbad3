/*
 * Holds what is constant for a triangle, so that depth and colour take few operations per pixel.
 * The constructor turns two edges into formulas for the shares of corners B and C, and notes which
 * shortcuts the colours allow. For each block of pixels, WeightsAt comes first, and its result
 * goes into DepthAt and, if something is visible, into ColorAt.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Interpolates depth and colour between a triangle's corners, for eight pixels at a time.</summary>
internal readonly struct TriangleShading
{
    /// <summary>A smaller difference in distance changes no colour visibly.</summary>
    private const float MinPerspective = 0.03f;

    private readonly float _stepXB, _stepYB, _startB, _stepXC, _stepYC, _startC;
    /// <summary>
    /// Depths and colours of B and C are stored as differences from A, so A's share isn't needed to
    /// interpolate them. The inverses are 1 / w of each corner, not differences.
    /// </summary>
    private readonly float _depthA, _depthB, _depthC, _inverseA, _inverseB, _inverseC;
    private readonly Vector128<float> _colorA, _colorB, _colorC;
    private readonly uint _onlyColor;
    private readonly bool _hasOneColor, _isOpaque, _isInPerspective;

    /// <param name="edgeB">The edge opposite to corner B.</param>
    /// <param name="edgeC">The edge opposite to corner C.</param>
    /// <param name="perArea">1 / twice the triangle's area.</param>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public TriangleShading(in ScreenTriangle triangle, in TriangleEdge edgeB, in TriangleEdge edgeC, float perArea)
    {
        (_stepXB, _stepYB, _startB) = (edgeB.StepX * perArea, edgeB.StepY * perArea, edgeB.Start * perArea);
        (_stepXC, _stepYC, _startC) = (edgeC.StepX * perArea, edgeC.StepY * perArea, edgeC.Start * perArea);
        (_depthA, _depthB, _depthC) = (triangle.A.Z, triangle.B.Z - triangle.A.Z, triangle.C.Z - triangle.A.Z);
        (_inverseA, _inverseB, _inverseC) = (triangle.A.W, triangle.B.W, triangle.C.W);
        _onlyColor = triangle.ColorA;
        _hasOneColor = triangle.ColorA == triangle.ColorB && triangle.ColorA == triangle.ColorC;
        // The bitwise and of the three alphas is 255 only if each of them is 255.
        _isOpaque = (triangle.ColorA & triangle.ColorB & triangle.ColorC) >> 24 == byte.MaxValue;
        // With inverses 0.5, 0.51 and 0.49 the sum is 0.02, above 0.03 * 0.5 = 0.015, so the
        // slower way is taken.
        _isInPerspective = float.Abs(_inverseB - _inverseA) + float.Abs(_inverseC - _inverseA) > MinPerspective * _inverseA;
        _colorA = PackedColors.Unpack(triangle.ColorA).AsVector128();
        _colorB = PackedColors.Unpack(triangle.ColorB).AsVector128() - _colorA;
        _colorC = PackedColors.Unpack(triangle.ColorC).AsVector128() - _colorA;
        // The conversion to integers cuts off the fraction: 200.7 becomes 201.2 and then 201. This
        // has to follow the two subtractions above, or the half would cancel out.
        _colorA += Vector128.Create(0.5f); // rounds
    }

    /// <summary>The shares of corners B and C on screen. They stay between 0 and 1, even where a sliver's are inexact.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public (Vector256<float> B, Vector256<float> C) WeightsAt(Vector256<float> x, float y)
    {
        // An edge's value at the opposite corner is twice the area, so after the division B's
        // share is 1 at corner B and 0 on the edge opposite.
        var b = Add(x, _stepXB, Vector256.Create(y * _stepYB + _startB));
        var c = Add(x, _stepXC, Vector256.Create(y * _stepYC + _startC));
        b = Vector256.MinNative(Vector256.MaxNative(b, Vector256<float>.Zero), Vector256<float>.One);
        // C gets at most what B leaves, so that A's share isn't negative: 0.7 and 0.4 become 0.7
        // and 0.3.
        return (b, Vector256.MinNative(Vector256.MaxNative(c, Vector256<float>.Zero), Vector256<float>.One - b));
    }

    /// <summary>
    /// Depth needs no correction for perspective, because Z was already divided by w and so is
    /// linear on screen.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector256<float> DepthAt(Vector256<float> b, Vector256<float> c) => Add(b, _depthB, Add(c, _depthC, Vector256.Create(_depthA)));

    /// <summary>In perspective; see <see cref="Color.Packed"/>.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector256<uint> ColorAt(Vector256<float> b, Vector256<float> c)
    {
        if (_hasOneColor)
        {
            return Vector256.Create(_onlyColor);
        }

        if (_isInPerspective)
        {
            // Weighs each share by 1 / w and scales the sum back to 1. Halfway between A with 1
            // and B with 0.25, B's share becomes 0.125 / 0.625 = 0.2, as the nearer corner counts
            // more.
            var a = Vector256<float>.One - b - c;
            b *= _inverseB;
            c *= _inverseC;
            var scale = Vector256<float>.One / Add(a, _inverseA, b + c);
            b *= scale;
            c *= scale;
        }

        // Each channel has to stay within 0 to 255, or it would spill into the next one's bits.
        var alpha = _isOpaque ? Vector256.Create(0xFF000000) : Channel(3, b, c) << 24;
        return Channel(0, b, c) | Channel(1, b, c) << 8 | Channel(2, b, c) << 16 | alpha;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Vector256<uint> Channel(int index, Vector256<float> b, Vector256<float> c) =>
        Vector256.ConvertToInt32Native(Add(b, _colorB[index], Add(c, _colorC[index], Vector256.Create(_colorA[index])))).AsUInt32();

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<float> Add(Vector256<float> share, float value, Vector256<float> sum) => Vector256.MultiplyAddEstimate(share, Vector256.Create(value), sum);
}
