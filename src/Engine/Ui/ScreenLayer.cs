/*
 * Fits a canvas of fixed width and limited height into the window, then routes input, layout and
 * drawing through it. DispatchInput refreshes the size before touches are handled, so both use the
 * same mapping between window pixels and canvas units. One sorted list of canvases is shared with
 * Touching. DrawInWorld picks the canvases placed in the world and sorts them by depth, while Draw
 * adds a view of its own and draws the rest in list order. Both leave the vertices to each
 * canvas's Sheet.
 */
using System.Numerics;

namespace Engine;

/// <summary>Manages a host's canvases: input dispatch, layout and drawing.</summary>
internal sealed class ScreenLayer
{
    private readonly Host host;
    private readonly List<Canvas> canvases = [];
    private readonly List<(float Depth, Canvas Canvas)> worldCanvases = [];
    private Vector2 window;

    public ScreenLayer(Host host)
    {
        this.host = host;
        Layouts = new LayoutQueue(host);
        Touching = new Touching(host, canvases);
        UpdateScreenSize();
    }

    public LayoutQueue Layouts { get; }

    public Touching Touching { get; }

    public Vector2 Size { get; private set; }

    public Area PartOfWindow { get; private set; }

    /// <summary>Without a device, a typical phone's value.</summary>
    public float Dpi => host.Device is { } device ? device.Dpi * Size.X / (window.X * PartOfWindow.Width) : 480;

    public void DispatchInput()
    {
        if (UpdateScreenSize())
        {
            // The descent stops at the first element of each branch, so what lies below depends on
            // MarkResized.
            foreach (var root in host.Roots)
            {
                Resize(root);
            }
        }

        Touching.Dispatch();
    }

    public void Layout() => Layouts.Run();

    /// <summary>Draws the world-space canvases back to front, using the frame's most recent view.</summary>
    public void DrawInWorld(Frame frame, in Eye camera)
    {
        // Depth is measured along the view direction, not as distance from the camera.
        var forward = Vector3.Transform(Vector3.UnitZ, camera.Rotation);
        worldCanvases.Clear();
        for (int i = canvases.Count - 1; i >= 0; i--) // levels are built near to far, so reverse order is almost sorted
        {
            if (canvases[i].InWorld)
            {
                InsertByDepth(canvases[i], Vector3.Dot(canvases[i].WorldPosition, forward));
            }
        }

        foreach (var (_, canvas) in worldCanvases)
        {
            canvas.OwnSheet!.Draw(frame);
        }
    }

    /// <summary>Draws the screen-space canvases on top of the world.</summary>
    public void Draw(Frame frame)
    {
        var matrix = Matrix4x4.Identity;
        (matrix.M11, matrix.M22, matrix.M33, matrix.M41, matrix.M42) = (2 / Size.X, 2 / Size.Y, 0, -1, -1);
        // The view's index is read before the view is added, so the command refers to the one
        // added next. It clears only if no earlier view targets the window, or the world would be
        // erased.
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
        // Flips y, then removes the letterbox. In a 1920 by 1080 window, pixel (960, 540) gives
        // (540, 960). Pixels on the bars land outside the canvas.
        var normalized = new Vector2(pixel.X, window.Y - pixel.Y) / window;
        return (normalized - new Vector2(PartOfWindow.X, PartOfWindow.Y)) / PartOfWindow.Size * Size;
    }

    public void Join(Canvas canvas)
    {
        canvases.Add(canvas);
        SortCanvases();
    }

    public void Leave(Canvas canvas) => canvases.Remove(canvas);

    /// <summary>A stable sort by <see cref="Canvas.Order"/>.</summary>
    public void SortCanvases()
    {
        for (int i = 1; i < canvases.Count; i++)
        {
            // Only a strictly greater order swaps, so canvases of equal order stay in the order
            // they joined.
            for (int index = i; index > 0 && canvases[index - 1].Order > canvases[index].Order; index--)
            {
                (canvases[index - 1], canvases[index]) = (canvases[index], canvases[index - 1]);
            }
        }
    }

    private void InsertByDepth(Canvas canvas, float depth)
    {
        int index = worldCanvases.Count;
        // Farther canvases come first; one of equal depth goes behind those already inserted.
        while (index > 0 && worldCanvases[index - 1].Depth < depth)
        {
            index--;
        }

        worldCanvases.Insert(index, (depth, canvas));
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

    private static void Resize(SceneObject obj)
    {
        if (obj is Element element)
        {
            element.MarkResized();
            return;
        }

        foreach (var child in obj.Children)
        {
            Resize(child);
        }
    }

    /// <summary>Reads the window size. Returns true if it changed.</summary>
    private bool UpdateScreenSize()
    {
        // At least one pixel each way, which keeps the divisions below finite. It also makes the
        // first call differ from the initial zero size.
        var currentSize = Vector2.Max(host.Device?.WindowPixels ?? host.Options.Window, Vector2.One);
        if (currentSize == window)
        {
            return false;
        }

        window = currentSize;
        // A 1920 by 1080 window would give 607.5, which is raised to 1920. The scale is then
        // 0.5625 and the visible part about 0.316 wide, centred.
        float height = Math.Clamp(Screen.Width * currentSize.Y / currentSize.X, Screen.LeastHeight, Screen.GreatestHeight);
        Size = new(Screen.Width, height);
        float scale = MathF.Min(currentSize.X / Size.X, currentSize.Y / Size.Y);
        var viewportSize = Size * scale / currentSize;
        PartOfWindow = new((1 - viewportSize.X) / 2, (1 - viewportSize.Y) / 2, viewportSize.X, viewportSize.Y);
        return true;
    }
}
