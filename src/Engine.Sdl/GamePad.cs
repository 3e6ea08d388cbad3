/*
 * Opens a gamepad on demand and makes it rumble. Each call to Rumble first replaces a pad that is
 * no longer connected, so no connection events are needed, and without any gamepad the call has no
 * effect. Dispose releases the pad and then the subsystem.
 */
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The first gamepad, used only for rumble: the game is played with the pointer.</summary>
internal sealed unsafe class GamePad : IDisposable
{
    private bool _isInitialized;
    /// <summary>
    /// Owned by this class; null while no pad is open.
    /// </summary>
    private SDL_Gamepad* _pad;

    public void Rumble(float strength, float seconds)
    {
        if (!_isInitialized)
        {
            _isInitialized = true; // initialised lazily: this subsystem takes longer than the rest of startup
            SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD);
        }

        if (!SDL_GamepadConnected(_pad))
        {
            // Releases the handle of an unplugged pad before Open overwrites it.
            Close();
            Open();
        }

        if (_pad != null)
        {
            // Both motors get the same force: strength .5 becomes 32767 of 65535. The clamp keeps
            // the cast from overflowing.
            ushort force = (ushort)(Math.Clamp(strength, 0, 1) * ushort.MaxValue);
            SDL_RumbleGamepad(_pad, force, force, (uint)(Math.Max(0, seconds) * 1000));
        }
    }

    public void Dispose()
    {
        // The pad must be closed while its subsystem is still running.
        Close();
        if (_isInitialized)
        {
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD);
        }
    }

    private void Open()
    {
        if (!SDL_HasGamepad())
        {
            return;
        }

        int count;
        var all = SDL_GetGamepads(&count);
        if (all != null)
        {
            _pad = count > 0 ? SDL_OpenGamepad(all[0]) : null;
            // SDL leaves freeing this array to the caller. It holds only ids, so the opened pad
            // doesn't depend on it.
            SDL_free(all);
        }
    }

    private void Close()
    {
        if (_pad != null)
        {
            SDL_CloseGamepad(_pad);
            _pad = null;
        }
    }
}
