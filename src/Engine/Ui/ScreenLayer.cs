using System.Numerics;

namespace Engine;

/// <summary>The canvases of a host: input goes to them first, and they are laid out before each frame is drawn.</summary>
internal sealed class ScreenLayer
{
    private readonly Host host;
    private readonly List<Canvas> canvases = [];
    private readonly List<(float Depth, Canvas Canvas)> hanging = [];
    private Vector2 window;

    public ScreenLayer(Host host)
    {
        this.host = host;
        Layouts = new LayoutQueue(host);
        Touching = new Touching(host, canvases);
        Measure();
    }

    public LayoutQueue Layouts { get; }

    public Touching Touching { get; }

    public Vector2 Size { get; private set; }

    public Area PartOfWindow { get; private set; }

    /// <summary>Without a device, that of a phone.</summary>
    public float Dpi => host.Device is { } device ? device.Dpi * Size.X / (window.X * PartOfWindow.Width) : 480;

    public void DispatchInput()
    {
        if (Measure())
        {
            foreach (var root in host.Roots)
            {
                Resize(root);
            }
        }

        Touching.Dispatch();
    }

    public void Layout() => Layouts.Run();

    /// <summary>Add the canvases that hang in the scene, to be seen through the camera of the last view: the nearer one lies on top.</summary>
    public void DrawInWorld(Frame frame, in Eye eye)
    {
        var ahead = Vector3.Transform(Vector3.UnitZ, eye.Rotation);
        hanging.Clear();
        for (int i = canvases.Count - 1; i >= 0; i--) // levels are built from near to far, so there is little to sort
        {
            if (canvases[i].InWorld)
            {
                Hang(canvases[i], Vector3.Dot(canvases[i].WorldPosition, ahead));
            }
        }

        foreach (var (_, canvas) in hanging)
        {
            canvas.OwnSheet!.Draw(frame);
        }
    }

    /// <summary>Add all other canvases to the frame, over the world.</summary>
    public void Draw(Frame frame)
    {
        var matrix = Matrix4x4.Identity;
        (matrix.M11, matrix.M22, matrix.M33, matrix.M41, matrix.M42) = (2 / Size.X, 2 / Size.Y, 0, -1, -1);
        frame.Commands.Add() = new DrawCommand { Step = DrawStep.View, First = frame.Views.Count };
        frame.Views.Add() = new View { Matrix = matrix, Part = PartOfWindow, Clears = !HasWindowView(frame) };
        foreach (var canvas in canvases)
        {
            if (!canvas.InWorld)
            {
                canvas.OwnSheet!.Draw(frame);
            }
        }
    }

    public Vector2 FromWindow(Vector2 pixel)
    {
        var share = new Vector2(pixel.X, window.Y - pixel.Y) / window;
        return (share - new Vector2(PartOfWindow.X, PartOfWindow.Y)) / PartOfWindow.Size * Size;
    }

    public void Join(Canvas canvas)
    {
        canvases.Add(canvas);
        SortCanvases();
    }

    public void Leave(Canvas canvas) => canvases.Remove(canvas);

    /// <summary>By order; those of one order stay as they came.</summary>
    public void SortCanvases()
    {
        for (int i = 1; i < canvases.Count; i++)
        {
            for (int at = i; at > 0 && canvases[at - 1].Order > canvases[at].Order; at--)
            {
                (canvases[at - 1], canvases[at]) = (canvases[at], canvases[at - 1]);
            }
        }
    }

    private void Hang(Canvas canvas, float depth)
    {
        int at = hanging.Count;
        while (at > 0 && hanging[at - 1].Depth < depth)
        {
            at--;
        }

        hanging.Insert(at, (depth, canvas));
    }

    private static bool HasWindowView(Frame frame)
    {
        foreach (ref readonly var view in frame.Views.Items)
        {
            if (view.Target == null)
            {
                return true;
            }
        }

        return false;
    }

    private static void Resize(SceneObject thing)
    {
        if (thing is Element element)
        {
            element.MarkResized();
            return;
        }

        foreach (var child in thing.Children)
        {
            Resize(child);
        }
    }

    /// <summary>Take over the window's size. True if it changed.</summary>
    private bool Measure()
    {
        var now = Vector2.Max(host.Device?.WindowPixels ?? host.Options.Window, Vector2.One);
        if (now == window)
        {
            return false;
        }

        window = now;
        float height = Math.Clamp(Screen.Width * now.Y / now.X, Screen.LeastHeight, Screen.GreatestHeight);
        Size = new(Screen.Width, height);
        float scale = MathF.Min(now.X / Size.X, now.Y / Size.Y);
        var part = Size * scale / now;
        PartOfWindow = new((1 - part.X) / 2, (1 - part.Y) / 2, part.X, part.Y);
        return true;
    }
}
