/*
 * Keeps a host's canvases and the mapping between window pixels and canvas units. DispatchInput
 * rereads the window size before it passes input on, and FromWindow, Dpi and Draw then work from
 * the resulting Size and Viewport. Screen-space canvases live in a list kept sorted by Order,
 * which the input dispatcher also receives, while world-space ones go to WorldCanvases.
 */
using System.Numerics;

namespace Engine;

/// <summary>Manages a host's canvases: input dispatch, layout and drawing.</summary>
internal sealed class UiSystem
{
    /// <summary>Fills the screen while no camera draws there.</summary>
    private static readonly Color _emptyColor = Color.FromHex("#16243D");

    private readonly Host _host;
    /// <summary>
    /// The constructor hands this same list to the dispatcher, so it is changed and sorted in
    /// place.
    /// </summary>
    private readonly List<Canvas> _canvases = [];
    private Vector2 _window;

    public UiSystem(Host host)
    {
        _host = host;
        Layouts = new LayoutQueue(host);
        Dispatcher = new InputDispatcher(host, _canvases);
        UpdateScreenSize();
    }

    public LayoutQueue Layouts { get; }

    public InputDispatcher Dispatcher { get; }

    public WorldCanvases WorldCanvases { get; } = new();

    public Vector2 Size { get; private set; }

    public Rect Viewport { get; private set; }

    /// <summary>Without a device, a typical phone's value.</summary>
    public float Dpi => _host.Device is { } device ? device.Dpi * Size.X / (_window.X * Viewport.Width) : 480;

    public void DispatchInput()
    {
        if (UpdateScreenSize())
        {
            foreach (var root in _host.Roots)
            {
                Resize(root);
            }
        }

        Dispatcher.Dispatch();
    }

    public void Layout() => Layouts.Run();

    /// <summary>Draws the screen-space canvases on top of the world.</summary>
    public void Draw(Frame frame)
    {
        // Maps 0..Size to -1..1 on both axes: x = 0 gives -1, x = Size.X gives 2 - 1 = 1. M33 = 0
        // flattens depth.
        var matrix = Matrix4x4.Identity;
        matrix.M11 = 2 / Size.X;
        matrix.M22 = 2 / Size.Y;
        matrix.M33 = 0;
        matrix.M41 = -1;
        matrix.M42 = -1;
        // HasWindowView must run before this view is added, so that it looks at the earlier views
        // only.
        var view = new RenderView { ViewProjection = matrix, Viewport = Viewport, Clears = !HasWindowView(frame), SkyTop = _emptyColor, SkyBottom = _emptyColor };
        // The count is read before the view is added, so it is the index that the view gets on the
        // next line.
        frame.Commands.Add() = new DrawCommand { Kind = DrawCommandKind.SetView, First = frame.Views.Count };
        frame.Views.Add() = view;
        foreach (var canvas in _canvases)
        {
            canvas.OwnMesh!.Draw(frame);
        }
    }

    public Vector2 FromWindow(Vector2 pixel)
    {
        // Window pixels count y from the top and canvas units from the bottom, hence the flip.
        // Points in the bars beside the viewport come out below 0 or above Size.
        var normalized = new Vector2(pixel.X, _window.Y - pixel.Y) / _window;
        return (normalized - new Vector2(Viewport.X, Viewport.Y)) / Viewport.Size * Size;
    }

    public void Register(Canvas canvas)
    {
        if (canvas.IsWorldSpace)
        {
            WorldCanvases.Add(canvas);
            return;
        }

        _canvases.Add(canvas);
        SortCanvases();
    }

    public void Unregister(Canvas canvas)
    {
        _canvases.Remove(canvas);
        WorldCanvases.Remove(canvas);
    }

    /// <summary>A stable sort by <see cref="Canvas.Order"/>.</summary>
    public void SortCanvases()
    {
        for (int i = 1; i < _canvases.Count; i++)
        {
            // The strict comparison leaves canvases of equal Order in place, so among them the
            // last registered is drawn last.
            for (int index = i; index > 0 && _canvases[index - 1].Order > _canvases[index].Order; index--)
            {
                (_canvases[index - 1], _canvases[index]) = (_canvases[index], _canvases[index - 1]);
            }
        }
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
        // Stops at the topmost element of each branch; plain scene objects are only searched
        // through.
        if (obj is Element element)
        {
            element.InvalidateSize();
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
        // At least one pixel each way, so the divisions below never meet zero. The first call
        // always reports a change, because _window starts at zero.
        var currentSize = Vector2.Max(_host.Device?.WindowSize ?? _host.Options.WindowSize, Vector2.One);
        if (currentSize == _window)
        {
            return false;
        }

        _window = currentSize;
        // The width in units is fixed and the height follows the window's shape within limits.
        // Beyond them, the canvas is centred with bars: a window twice as wide as the clamped
        // shape gives the viewport (0.25, 0, 0.5, 1).
        float height = Math.Clamp(Screen.Width * currentSize.Y / currentSize.X, Screen.MinHeight, Screen.MaxHeight);
        Size = new(Screen.Width, height);
        float scale = MathF.Min(currentSize.X / Size.X, currentSize.Y / Size.Y);
        var viewportSize = Size * scale / currentSize;
        Viewport = new((1 - viewportSize.X) / 2, (1 - viewportSize.Y) / 2, viewportSize.X, viewportSize.Y);
        return true;
    }
}
