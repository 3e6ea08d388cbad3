using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>
/// The line from one corner of a triangle to the next. Two triangles that share an edge get the same numbers with the opposite sign,
/// so that no pixel falls between them.
/// </summary>
internal readonly struct TriangleEdge
{
    /// <summary>Stands for 0, by which nothing can be divided.</summary>
    private const float Tiny = 1e-20f;

    /// <summary>How far a point is inside: StepX * x + StepY * y + Start, in units of the edge's length.</summary>
    public readonly float StepX, StepY, Start;

    private readonly float _perStep;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public TriangleEdge(float fromX, float fromY, float toX, float toY)
    {
        (StepX, StepY, Start) = (fromY - toY, toX - fromX, fromX * toY - toX * fromY);
        _perStep = -1 / (StepX == 0 ? Tiny : StepX);
    }

    /// <summary>Limits the pixels that eight rows have inside the triangle.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Limit(Vector256<float> rows, ref Vector256<float> left, ref Vector256<float> right)
    {
        var crossing = Vector256.MultiplyAddEstimate(rows, Vector256.Create(StepY), Vector256.Create(Start)) * _perStep;
        var isLeft = Vector256.LessThan(Vector256.Create(_perStep), Vector256<float>.Zero);
        left = Vector256.MaxNative(left, Vector256.ConditionalSelect(isLeft, crossing, left));
        right = Vector256.MinNative(right, Vector256.ConditionalSelect(isLeft, right, crossing));
    }
}
