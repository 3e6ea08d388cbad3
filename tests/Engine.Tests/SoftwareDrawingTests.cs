using System.Numerics;

namespace Engine.Tests;

public sealed class SoftwareDrawingTests
{
    [Fact]
    public void EveryItemIsProcessedOnceAndAFailureIsReportedOnce()
    {
        int[] calls = new int[100];
        bool fails = false;
        var work = new ParallelWork(index =>
        {
            Interlocked.Increment(ref calls[index]);
            if (fails && index == 3)
            {
                throw new InvalidDataException();
            }
        });
        for (int run = 0; run < 20_000; run++) // threads that come late for one run meet the next
        {
            int count = run % calls.Length;
            Array.Clear(calls);
            work.Run(count);
            Assert.Equal(count, calls.Sum());
            Assert.True(calls.AsSpan(0, count).IndexOfAnyExcept(1) < 0);
        }

        fails = true;
        Assert.IsType<InvalidDataException>(Assert.Throws<InvalidOperationException>(() => work.Run(10)).InnerException);
        fails = false;
        work.Run(10);
    }

    [Theory]
    [InlineData(0, 0, 0, 1, 1, 0, true)]
    [InlineData(0, 0, 1, 0, 0, 1, false)] // faces away
    [InlineData(0.01f, 0.01f, 0.01f, 0.9f, 0.04f, 0.01f, false)] // between two columns of pixel centres
    [InlineData(0.04f, 0.01f, 0.04f, 0.9f, 0.06f, 0.01f, true)] // one column
    public unsafe void OnlyTrianglesThatCanCoverAPixelAreKept(float ax, float ay, float bx, float by, float cx, float cy, bool isKept)
    {
        var corners = new[] { new Vector2(ax, ay), new Vector2(bx, by), new Vector2(cx, cy) };
        var model = new Model("triangle", [.. corners.Select(static corner => new ModelVertex(new(corner, 0), uint.MaxValue, 0, default))], [0, 2, 1]);
        var frame = new Frame();
        frame.Views.Add().ViewProjection = Matrix4x4.Identity;
        frame.Instances.Add() = new() { WorldColumnX = Vector4.UnitX, WorldColumnY = Vector4.UnitY, WorldColumnZ = Vector4.UnitZ, Tint = uint.MaxValue };
        var batch = new TriangleBatch { Model = model, InstanceCount = 1, ViewSize = new(20) }; // a pixel is 0.1 wide, its centre at 0.05

        var vertices = stackalloc ShadedVertex[3];
        uint* indices = stackalloc uint[3];
        Assert.Equal(isKept ? 3 : 0, new TriangleWriter().Write(frame, batch, vertices, indices));
        Assert.Equal(uint.MaxValue, vertices[0].Color);
    }
}
