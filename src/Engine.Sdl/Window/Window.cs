using System.Numerics;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The game's window, with an OpenGL 3.3 context if there is a graphics card.</summary>
internal sealed unsafe class Window : IDisposable
{
    private SDL_Window* _handle;
    private SDL_GLContextState* _context;

    /// <summary>Replaces the window's own pixels if they have a rare format.</summary>
    private SDL_Surface* _converted;

    private readonly GlErrorCollector? _errors;
    private readonly string _title;
    private bool _showsNotice;

    public Window(SdlOptions options)
    {
        _title = options.Title;
        if (options.Offscreen)
        {
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        }

        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"); // the click that brings the focus back may steer
        SDL_SetHint(SDL_HINT_APP_ID, options.Title); // Linux desktops find the program's menu entry and icon by it

        // Without a display SDL falls back to a driver that shows nothing.
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO) || (!options.Offscreen && SDL_GetCurrentVideoDriver() is "offscreen" or "dummy" or "evdev"))
        {
            throw new UserFacingException("No display was found: start the game from a desktop session, or pass --headless to run it without a window.");
        }

        if (options.ForcesOpenGl || HasGraphicsCard(options))
        {
            // MSAA is cheap on a graphics card. Virtual machines and remote desktops may have one without.
            RequireOpenGl(TryOpen(options, samples: 4) || TryOpen(options, samples: 0));
        }
        else
        {
            OpenWithoutOpenGl(options);
        }

        _errors = options.Debug && Graphics != null ? new GlErrorCollector(Graphics.Gl) : null;
        HasVSync = Graphics != null && SDL_GL_SetSwapInterval(options.Offscreen ? 0 : 1);
        SetIcon(options.Icon);
        SDL_ShowWindow(_handle);
        SDL_StartTextInput(_handle);
    }

    /// <summary>Null without a graphics card: then the game itself draws to <see cref="Pixels"/>.</summary>
    public GlContext? Graphics { get; private set; }

    /// <summary>What the window shows after <see cref="Present"/>. The pixels stay as they are until the next frame.</summary>
    public PixelTarget Pixels
    {
        get
        {
            var surface = Surface;
            return new((uint*)surface->pixels, surface->w, surface->h, surface->pitch / sizeof(uint), hasBlueFirst: true);
        }
    }

    /// <summary>True if the driver has promised that <see cref="Present"/> waits for the display.</summary>
    public bool HasVSync { get; }

    /// <summary>False to let <see cref="Present"/> return at once, although the driver has <see cref="HasVSync"/>.</summary>
    public bool WaitsForDisplay
    {
        get;
        set
        {
            if (HasVSync && field != value)
            {
                SDL_GL_SetSwapInterval(value ? 1 : 0);
            }

            field = value;
        }
    } = true;

    /// <summary>Of the display that shows the window, in frames per second; 0 if unknown.</summary>
    public float RefreshRate
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(_handle));
            return mode == null ? 0 : mode->refresh_rate;
        }
    }

    /// <summary>In pixels; larger than the requested size on high-DPI displays.</summary>
    public Vector2 Size
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(_handle, &width, &height);
            return new(Math.Max(1, width), Math.Max(1, height));
        }
    }

    /// <summary>Pixels per window coordinate, the unit of pointer events.</summary>
    public float PixelDensity => SDL_GetWindowPixelDensity(_handle);

    /// <summary>Estimated from the system's display scale.</summary>
    public float Dpi => 96 * SDL_GetWindowDisplayScale(_handle);

    /// <summary>Shows a notice in the title and flashes the task bar, until the window has the focus. Call before every frame.</summary>
    /// <param name="notice">Null if there is no new one.</param>
    public void ShowNotice(string? notice, bool hasFocus)
    {
        if (hasFocus && _showsNotice)
        {
            _showsNotice = false;
            SDL_SetWindowTitle(_handle, _title);
        }
        else if (!hasFocus && notice != null)
        {
            _showsNotice = true;
            SDL_SetWindowTitle(_handle, $"{notice} - {_title}");
            SDL_FlashWindow(_handle, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);
        }
    }

    /// <summary>Swaps the buffers.</summary>
    public void Present()
    {
        if (Graphics != null)
        {
            SDL_GL_SwapWindow(_handle);
            _errors?.ThrowIfAny();
            return;
        }

        if (_converted != null)
        {
            Check(SDL_BlitSurface(_converted, null, SDL_GetWindowSurface(_handle), null));
        }

        SDL_UpdateWindowSurface(_handle); // fails while the window changes its size
    }

    /// <summary>Saves the frame as a PNG. Call before <see cref="Present"/>.</summary>
    public void SaveScreenshot(string path)
    {
        if (Graphics == null)
        {
            Check(SDL_SavePNG(Surface, path));
            return;
        }

        int width = (int)Size.X;
        int height = (int)Size.Y;
        int rowLength = width * 4;
        var pixels = new byte[rowLength * height];
        Graphics.Gl.ReadPixels<byte>(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        fixed (byte* first = pixels)
        {
            // XBGR makes SDL ignore the alpha that blending left in the framebuffer.
            var surface = SDL_CreateSurfaceFrom(width, height, SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888, (nint)first, rowLength);
            Check(surface != null);
            try
            {
                Check(SDL_FlipSurface(surface, SDL_FlipMode.SDL_FLIP_VERTICAL)); // OpenGL returns the bottom row first
                Check(SDL_SavePNG(surface, path));
            }
            finally
            {
                SDL_DestroySurface(surface);
            }
        }
    }

    public void Dispose()
    {
        Close();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private SDL_Surface* Surface
    {
        get
        {
            const SDL_PixelFormat Format = SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888;
            var surface = SDL_GetWindowSurface(_handle);
            Check(surface != null);
            if (surface->format == Format)
            {
                return surface;
            }

            if (_converted == null || _converted->w != surface->w || _converted->h != surface->h)
            {
                SDL_DestroySurface(_converted);
                _converted = SDL_CreateSurface(surface->w, surface->h, Format);
                Check(_converted != null);
            }

            return _converted;
        }
    }

    private static void Check(bool succeeded)
    {
        if (!succeeded)
        {
            throw new InvalidOperationException("SDL window error: " + SDL_GetError());
        }
    }

    private static void RequireOpenGl(bool isAvailable)
    {
        if (!isAvailable)
        {
            throw new UserFacingException($"OpenGL 3.3 is not available: install or update the graphics driver ({SDL_GetError()}).");
        }
    }

    /// <summary>Only an open context tells whether OpenGL uses a graphics card.</summary>
    private bool HasGraphicsCard(SdlOptions options)
    {
        // Without any device, opening one would only load a software driver, which takes long.
        if (OperatingSystem.IsLinux() && !Directory.Exists("/dev/dri") && !File.Exists("/dev/nvidiactl") && !File.Exists("/dev/dxg"))
        {
            return false;
        }

        bool hasCard = TryOpen(options, samples: 0) && Graphics!.IsHardwareAccelerated;
        Close();
        return hasCard;
    }

    private void SetIcon(string? path)
    {
        var icon = path == null ? null : SDL_LoadPNG(path);
        if (icon != null)
        {
            SDL_SetWindowIcon(_handle, icon);
            SDL_DestroySurface(icon);
        }
    }

    /// <returns>False if the driver offers no such window.</returns>
    private bool TryOpen(SdlOptions options, int samples)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_MULTISAMPLEBUFFERS, samples > 0 ? 1 : 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_MULTISAMPLESAMPLES, samples);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, options.Debug ? SDL_GL_CONTEXT_DEBUG_FLAG : 0);

        Create(options, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        _context = _handle == null ? null : SDL_GL_CreateContext(_handle);
        if (_context == null)
        {
            Close();
            return false;
        }

        Graphics = new GlContext(GL.GetApi(name => SDL_GL_GetProcAddress(name)));
        return true;
    }

    private void OpenWithoutOpenGl(SdlOptions options)
    {
        // SDL would otherwise copy the picture with OpenGL, which only Wayland needs.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, SDL_GetCurrentVideoDriver() == "wayland" ? "1" : "0");
        Create(options, 0);
        Check(_handle != null);
    }

    private void Create(SdlOptions options, SDL_WindowFlags flags)
    {
        var display = options.FitsDisplay ? DisplaySpace.Read() : null;
        var size = new Vector2(options.Width, options.Height);
        size = display?.Fit(size) ?? size;
        _handle = SDL_CreateWindow(options.Title, (int)size.X, (int)size.Y,
            flags | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        SDL_SetWindowMinimumSize(_handle, 180, 320);
        if (display != null && OperatingSystem.IsWindows())
        {
            // Elsewhere the desktop places the window. SDL centres it without its title bar.
            SDL_SetWindowPosition(_handle, (int)SDL_WINDOWPOS_CENTERED, (int)display.Value.Center(size.Y));
        }
    }

    private void Close()
    {
        if (_context != null)
        {
            SDL_GL_DestroyContext(_context);
        }

        if (_handle != null)
        {
            SDL_DestroyWindow(_handle);
        }

        SDL_DestroySurface(_converted);
        _context = null;
        _handle = null;
        _converted = null;
        Graphics = null;
    }
}
