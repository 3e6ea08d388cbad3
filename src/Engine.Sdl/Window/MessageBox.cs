using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The operating system's message box. It needs neither a window nor OpenGL.</summary>
public static class MessageBox
{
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
        }
    }
}
