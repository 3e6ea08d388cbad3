using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The operating system's message box. It needs neither a window nor OpenGL.</summary>
public static partial class MessageBox
{
    private const uint ErrorIcon = 0x10;

    /// <summary>Blocks until the player dismisses the box. Does nothing where none can be shown.</summary>
    public static unsafe void ShowError(string title, string message)
    {
        try
        {
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, message, null);
        }
        catch (DllNotFoundException)
        {
            // The missing library may be the very error that is being reported.
            if (OperatingSystem.IsWindows())
            {
                _ = ShowOnWindows(0, message, title, ErrorIcon);
            }
        }
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowOnWindows(nint owner, string message, string title, uint type);
}
