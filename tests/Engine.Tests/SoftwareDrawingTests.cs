using System.Numerics;

namespace Engine.Tests;

public sealed class SoftwareDrawingTests
{
    [Fact]
    public void EveryItemIsProcessedOnceAndAFailureIsReportedOnce()
    {
        int[] calls = new int[100];
        bool fails = false;
        var work = new ParallelWork();
        void Process(int index)
        {
            Interlocked.Increment(ref calls[index]);
            if (fails && index == 3)
            {
                throw new InvalidDataException();
            }
        }

        for (int run = 0; run < 20_000; run++) // threads that come late for one run meet the next
        {
            int count = run % calls.Length;
            Array.Clear(calls);
            work.Run(count, Process);
            Assert.Equal(count, calls.Sum());
            Assert.True(calls.AsSpan(0, count).IndexOfAnyExcept(1) < 0);
        }

        fails = true;
        Assert.IsType<InvalidDataException>(Assert.Throws<InvalidOperationException>(() => work.Run(10, Process)).InnerException);
        fails = false;
        work.Run(10, Process);
    }

    [Theory]
    [InlineData(0, 0, 0, 1, 1, 0, true)]
    [InlineData(0, 0, 1, 0, 0, 1, false)] // faces away
    [InlineData(0.01f, 0.01f, 0.01f, 0.9f, 0.04f, 0.01f, false)] // between two columns of pixel centres
    [InlineData(0.04f, 0.01f, 0.04f, 0.9f, 0.06f, 0.01f, true)] // one column
    public void OnlyTrianglesThatCanCoverAPixelAreKept(float ax, float ay, float bx, float by, float cx, float cy, bool isKept)
    {
        var corners = new[] { new Vector2(ax, ay), new Vector2(bx, by), new Vector2(cx, cy) };
        var model = new Model("triangle", [.. corners.Select(static corner => new ModelVertex(new(corner, 0), uint.MaxValue, 0, default))], [0, 2, 1]);
        var frame = FrameWith(model, Matrix4x4.Identity);
        var picture = new SoftwarePicture(0, new(0, 0, 20, 20)); // a pixel is 0.1 wide, its centre at 0.05
        Assert.Equal(isKept ? 1 : 0, new TriangleWriter().Write(frame, model, frame.Instances[0], picture, out _).Length);
    }

    /// <summary>A floor of uneven triangles, from behind the camera to far beyond the last tile.</summary>
    [Fact]
    public void NeighbouringTrianglesLeaveNoHoleAndKeepTheirColorsInPerspective()
    {
        const int size = 12, width = 200, height = 150;
        var random = new Random(1);
        var vertices = new List<ModelVertex>();
        var indices = new List<ushort>();
        for (int i = 0; i < size * size; i++)
        {
            var point = new Vector3(i % size - size / 2 + random.NextSingle() * 0.8f, 0, i / size - 2 + random.NextSingle() * 0.8f) * 3;
            vertices.Add(new(point, ShadeAt(point.Z).Packed, 0, default));
            if (i % size > 0 && i >= size)
            {
                indices.AddRange([(ushort)(i - size - 1), (ushort)(i - size), (ushort)i, (ushort)(i - size - 1), (ushort)i, (ushort)(i - 1)]);
            }
        }

        var tilt = Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(50));
        var camera = new CameraPose(new(0, 2, 0), tilt, FieldOfView: 60, Far: 100, OrthographicHeight: 0).ViewProjection((float)width / height);
        var (colors, depths) = Draw(FrameWith(new Model("floor", [.. vertices], [.. indices]), camera), width, height);
        Assert.DoesNotContain(1f, depths);
        Assert.True(Matrix4x4.Invert(camera, out var toWorld));
        for (int i = 0; i < colors.Length; i += 7)
        {
            var onScreen = new Vector3((i % width + 0.5f) / width * 2 - 1, (i / width + 0.5f) / height * 2 - 1, depths[i] * 2 - 1);
            var point = Vector4.Transform(onScreen, toWorld);
            Assert.Equal(0, point.Y / point.W, 0.01f);
            Assert.Equal(ShadeAt(point.Z / point.W).R, Color.Unpack(colors[i]).R, 0.02f);
        }
    }

    private static Color ShadeAt(float z) => new(Math.Clamp(z / 40 + 0.3f, 0, 1), 0.5f, 1);

    private static Frame FrameWith(Model model, in Matrix4x4 camera)
    {
        var frame = new Frame();
        frame.Views.Add().ViewProjection = camera;
        frame.Instances.Add() = new() { WorldColumnX = Vector4.UnitX, WorldColumnY = Vector4.UnitY, WorldColumnZ = Vector4.UnitZ, Tint = uint.MaxValue };
        frame.Commands.Add() = new() { Kind = DrawCommandKind.OpaqueModels, Model = model, Count = 1 };
        return frame;
    }

    private static unsafe (uint[] Colors, float[] Depths) Draw(Frame frame, int width, int height)
    {
        var rasterizer = new ModelRasterizer();
        rasterizer.Begin(frame);
        rasterizer.Add(frame.Commands[0], 0, new(0, 0, width, height));
        uint[] colors = new uint[rasterizer.PixelCount];
        float[] depths = new float[rasterizer.PixelCount];
        fixed (uint* firstColor = colors)
        fixed (float* firstDepth = depths)
        {
            rasterizer.Draw(firstColor, firstDepth);
        }

        const int size = SoftwarePicture.TileSize;
        int columns = rasterizer.Pictures[0].Columns;
        var pixels = from y in Enumerable.Range(0, height)
                     from x in Enumerable.Range(0, width)
                     select (y / size * columns + x / size) * SoftwarePicture.TilePixels + y % size * size + x % size;
        return ([.. pixels.Select(i => colors[i])], [.. pixels.Select(i => depths[i])]);
    }
}
