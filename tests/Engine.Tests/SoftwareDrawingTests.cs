using System.Numerics;

namespace Engine.Tests;

public sealed class SoftwareDrawingTests
{
    private static readonly Texture _white = MakeWhite();

    [Fact]
    public void EveryItemIsProcessedOnceAndAFailureIsReportedOnce()
    {
        int[] calls = new int[100];
        bool fails = false;
        using var work = new ParallelWork();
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
        var batch = new DrawBatch { Command = 1, Size = new(20, 20) }; // a pixel is 0.1 wide, its centre at 0.05
        Assert.Equal(isKept ? 1 : 0, new TriangleWriter().Write(frame, batch, frame.Instances[0], out _).Length);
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

        var camera = TiltedCamera(width, height);
        uint[] colors = Draw(FrameWith(new Model("floor", [.. vertices], [.. indices]), camera), width, height);
        for (int i = 0; i < colors.Length; i += 7)
        {
            Assert.Equal(ShadeAt(GroundAt(i % width, i / width, camera, width, height).Z).R, PackedColors.Unpack(colors[i]).X / 255, 0.02f);
        }
    }

    /// <summary>Half transparent, so that a pixel drawn twice shows as much as a gap.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(30)]
    [InlineData(-90)]
    public void NeighbouringQuadsShareNoPixelAndLeaveNoGap(float degrees)
    {
        const int size = 7, pixels = 150;
        var random = new Random(2);
        var turn = Matrix4x4.CreateRotationZ(float.DegreesToRadians(degrees));
        var points = new Vector3[size + 1, size + 1];
        for (int i = 0; i < points.Length; i++)
        {
            var (y, x) = Math.DivRem(i, size + 1);
            bool isRim = x is 0 or size || y is 0 or size;
            var shift = isRim ? default : new Vector3(random.NextSingle(), random.NextSingle(), 0) * 0.7f;
            points[x, y] = Vector3.Transform((new Vector3(x, y, 0) + shift) / size * 1.2f - new Vector3(0.6f, 0.6f, 0), turn);
        }

        var quads = new VertexList();
        for (int i = 0; i < size * size; i++)
        {
            var (y, x) = Math.DivRem(i, size);
            AddQuad(quads, new Color(1, 1, 1, 0.5f), points[x, y], points[x, y + 1], points[x + 1, y + 1], points[x + 1, y]);
        }

        var frame = FrameWith(quads, _white, Matrix4x4.Identity, hasDepth: false);
        uint[] colors = Draw(frame, pixels, pixels);
        int covered = colors.Count(static color => (color & 0xFF) is 127 or 128);
        Assert.Equal(covered, colors.Count(static color => (color & 0xFF) != 0));
        Assert.Equal(0.6f * pixels * 0.6f * pixels, covered, 0.03f * covered);
    }

    /// <summary>A sign that lies on the ground, from behind the camera to the horizon.</summary>
    [Fact]
    public void TexturesKeepTheirPerspectiveUpToTheCamera()
    {
        const int size = 256, width = 140, height = 130;
        var texture = new Texture(size, size);
        for (int i = 0; i < texture.Pixels.Length; i++)
        {
            texture.Pixels[i] = new Color(i % size / 255f, i / size / 255f, 0).Packed;
        }

        var quad = new VertexList();
        ReadOnlySpan<Vector2> corners = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)];
        foreach (var corner in corners)
        {
            quad.Add(1)[0] = new(new(corner.X * 40 - 20, 0, corner.Y * 50 - 5), corner * size, uint.MaxValue);
        }

        var camera = TiltedCamera(width, height);
        uint[] colors = Draw(FrameWith(quad, texture, camera, hasDepth: true), width, height);
        int compared = 0;
        for (int i = 0; i < colors.Length; i += 3)
        {
            var point = GroundAt(i % width, i / width, camera, width, height);
            if (MathF.Abs(point.X) < 19 && point.Z < 44)
            {
                compared++;
                Assert.Equal((point.X + 20) / 40, PackedColors.Unpack(colors[i]).X / 255, 0.01f);
                Assert.Equal((point.Z + 5) / 50, PackedColors.Unpack(colors[i]).Y / 255, 0.01f);
            }
        }

        Assert.True(compared > 1000);
    }

    /// <summary>From left to right: before and behind a model, clipped away on a canvas, and shown from a stage's texture, which has its top up.</summary>
    [Fact]
    public void ViewsAndTheirQuadsAreDrawnInOrder()
    {
        var stage = new Texture(64, 64, hasPixels: false);
        var wall = new Model("wall", [Corner(-1, -1), Corner(-1, 1), Corner(1, 1), Corner(1, -1)], [0, 2, 1, 0, 3, 2]);
        var frame = new Frame();
        frame.Instances.Add() = InstanceAt(new(0, 1, 0.5f), Color.FromHex("#00FF00"));
        frame.Instances.Add() = InstanceAt(new(0, 0, 0.5f), Color.FromHex("#00FF00"));
        BeginView(frame, stage, Color.FromHex("#0000FF"), hasDepth: true);
        frame.Commands.Add() = new() { Kind = DrawCommandKind.OpaqueModels, Model = wall, Count = 1 };
        BeginView(frame, null, Color.Black, hasDepth: true);
        frame.Commands.Add() = new() { Kind = DrawCommandKind.OpaqueModels, Model = wall, First = 1, Count = 1 };
        AddRectangle(frame, _white, -1, -0.5f, z: 0.4f, Rect.Infinite);
        AddRectangle(frame, _white, -0.5f, 0, z: 0.6f, Rect.Infinite);
        BeginView(frame, null, default, hasDepth: false, clears: false);
        AddRectangle(frame, _white, 0, 0.5f, z: 0, new(-1, -1, 1, 2));
        AddRectangle(frame, stage, 0.5f, 1, z: 0, Rect.Infinite);

        uint[] colors = Draw(frame, 80, 80);
        string[] columns = [.. new[] { 10, 30, 50, 70 }.Select(x => $"{colors[70 * 80 + x] & 0xFFFFFF:x6} {colors[10 * 80 + x] & 0xFFFFFF:x6}")];
        Assert.Equal(["ffffff ffffff", "00ff00 00ff00", "00ff00 00ff00", "00ff00 ff0000"], columns); // blue, green and red
    }

    private static Texture MakeWhite()
    {
        var texture = new Texture(4, 4);
        Array.Fill(texture.Pixels, uint.MaxValue);
        return texture;
    }

    private static Color ShadeAt(float z) => new(Math.Clamp(z / 40 + 0.3f, 0, 1), 0.5f, 1);

    private static Matrix4x4 TiltedCamera(int width, int height)
    {
        var tilt = Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(50));
        return new CameraPose(new(0, 2, 0), tilt, FieldOfView: 60, Far: 100, OrthographicHeight: 0).ViewProjection((float)width / height);
    }

    /// <summary>Where a pixel's centre shows the ground.</summary>
    private static Vector3 GroundAt(int x, int y, in Matrix4x4 camera, int width, int height)
    {
        Assert.True(Matrix4x4.Invert(camera, out var toWorld));
        var near = Unproject(-1);
        var far = Unproject(0.9f);
        return Vector3.Lerp(near, far, near.Y / (near.Y - far.Y));

        Vector3 Unproject(float depth)
        {
            var point = Vector4.Transform(new Vector3((x + 0.5f) / width * 2 - 1, (y + 0.5f) / height * 2 - 1, depth), toWorld);
            return point.AsVector3() / point.W;
        }
    }

    private static Frame FrameWith(Model model, in Matrix4x4 camera)
    {
        var frame = new Frame();
        frame.Instances.Add() = InstanceAt(default, Color.White);
        BeginView(frame, null, Color.Black, hasDepth: true);
        frame.Views[0].ViewProjection = camera;
        frame.Commands.Add() = new() { Kind = DrawCommandKind.OpaqueModels, Model = model, Count = 1 };
        return frame;
    }

    private static Frame FrameWith(VertexList quads, Texture texture, in Matrix4x4 camera, bool hasDepth)
    {
        var frame = new Frame();
        BeginView(frame, null, Color.Black, hasDepth);
        frame.Views[0].ViewProjection = camera;
        frame.Commands.Add() = new() { Kind = DrawCommandKind.Quads, Vertices = quads, Texture = texture, Count = quads.Count, ClipRect = Rect.Infinite };
        return frame;
    }

    private static void BeginView(Frame frame, Texture? target, Color sky, bool hasDepth, bool clears = true)
    {
        frame.Commands.Add() = new() { Kind = DrawCommandKind.SetView, First = frame.Views.Count };
        frame.Views.Add() = new()
        {
            ViewProjection = Matrix4x4.Identity,
            Target = target,
            Viewport = Rect.Unit,
            Clears = clears,
            SkyTop = sky,
            SkyBottom = sky,
            HasDepth = hasDepth,
        };
    }

    private static ModelInstance InstanceAt(Vector3 position, Color tint) =>
        new() { WorldColumnX = new(1, 0, 0, position.X), WorldColumnY = new(0, 1, 0, position.Y), WorldColumnZ = new(0, 0, 1, position.Z), Tint = tint.Packed };

    private static ModelVertex Corner(float x, float y) => new(new(x, y, 0), uint.MaxValue, 0, default);

    private static void AddRectangle(Frame frame, Texture texture, float left, float right, float z, Rect clip)
    {
        var quad = new VertexList();
        AddQuad(quad, Color.White, new(left, -1, z), new(left, 1, z), new(right, 1, z), new(right, -1, z));
        for (int i = 0; i < 4; i++)
        {
            quad.Edit(i, 1)[0].TexCoord = new(i > 1 ? texture.Width : 0, i is 1 or 2 ? 0 : texture.Height);
        }

        frame.Commands.Add() = new() { Kind = DrawCommandKind.Quads, Vertices = quad, Texture = texture, Count = 4, ClipRect = clip };
    }

    private static void AddQuad(VertexList quads, Color color, params ReadOnlySpan<Vector3> corners)
    {
        foreach (var corner in corners)
        {
            quads.Add(1)[0] = new(corner, new(2, 2), color.Packed);
        }
    }

    /// <returns>The pixels, bottom row first.</returns>
    private static unsafe uint[] Draw(Frame frame, int width, int height)
    {
        using var renderer = new SoftwareRenderer();
        uint[] colors = new uint[width * height];
        fixed (uint* first = colors)
        {
            renderer.Draw(frame, new PixelTarget(first, width, height, width, hasBlueFirst: false));
        }

        return [.. colors.Chunk(width).Reverse().SelectMany(static row => row)];
    }
}
