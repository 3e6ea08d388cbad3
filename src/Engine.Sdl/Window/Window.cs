using System.Numerics;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The game's window and its OpenGL 3.3 context.</summary>
internal sealed unsafe class Window : IDisposable
{
    private SDL_Window* _handle;
    private SDL_GLContextState* _context;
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

        SDL_SetHint(SDL_HINT_APP_ID, options.Title); // Linux desktops find the program's menu entry and icon by it

        // Without a display SDL falls back to a driver that shows nothing.
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO) || (!options.Offscreen && SDL_GetCurrentVideoDriver() is "offscreen" or "dummy" or "evdev"))
        {
            throw new UserFacingException("No display was found: start the game from a desktop session, or pass --headless to run it without a window.");
        }

        RequireOpenGl(TryOpen(options, samples: 0));
        if (Graphics.IsHardwareAccelerated)
        {
            // MSAA is cheap on a GPU, but only an open context tells whether there is one.
            // Virtual machines and remote desktops may have none with MSAA.
            Close();
            RequireOpenGl(TryOpen(options, samples: 4) || TryOpen(options, samples: 0));
        }

        _errors = options.Debug ? new GlErrorCollector(Graphics.Gl) : null;
        HasVSync = SDL_GL_SetSwapInterval(options.Offscreen ? 0 : 1) && Graphics.IsHardwareAccelerated;
        SetIcon(options.Icon);
        SDL_ShowWindow(_handle);
        SDL_StartTextInput(_handle);
    }

    public GlContext Graphics { get; private set; } = null!;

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

    public bool IsMinimised => (SDL_GetWindowFlags(_handle) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0;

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
        SDL_GL_SwapWindow(_handle);
        _errors?.ThrowIfAny();
    }

    /// <summary>Saves the back buffer as a PNG. Call before <see cref="Present"/>.</summary>
    public void SaveScreenshot(string path)
    {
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
            throw new UserFacingException($"The game needs OpenGL 3.3: install or update the graphics driver (on Linux, Mesa) and start it again ({SDL_GetError()}).");
        }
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

        _handle = SDL_CreateWindow(options.Title, options.Width, options.Height,
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE |
            SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        _context = _handle == null ? null : SDL_GL_CreateContext(_handle);
        if (_context == null)
        {
            Close();
            return false;
        }

        SDL_SetWindowMinimumSize(_handle, 180, 320);
        Graphics = new GlContext(GL.GetApi(name => SDL_GL_GetProcAddress(name)));
        return true;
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

        _context = null;
        _handle = null;
    }
}
