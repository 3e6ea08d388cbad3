using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Tells the host what the player does.</summary>
internal sealed unsafe class EventReader(Host host, Window window)
{
    private bool hasFocus = true;

    /// <summary>The player wants to leave. The host gets one more frame, to hear that the focus is lost.</summary>
    public bool IsClosed { get; private set; }

    /// <summary>Something happened that the game should hear even while its window is hidden.</summary>
    public bool HasNews { get; private set; }

    public void Read()
    {
        HasNews = false;
        SDL_Event next;
        while (SDL_PollEvent(&next))
        {
            Handle(next);
        }

        if (host.WantsToQuit && !IsClosed)
        {
            IsClosed = true;
            SetFocus(false);
        }
    }

    /// <summary>Sleep until something happens.</summary>
    public void Wait() => SDL_WaitEventTimeout(null, 500);

    private void Handle(in SDL_Event next)
    {
        switch (next.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                IsClosed = true;
                SetFocus(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED or SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                SetFocus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST or SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                SetFocus(false);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION: // fingers come as the mouse, too
                host.Move(PlaceOf(next.motion.x, next.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when next.button.Button == SDLButton.SDL_BUTTON_LEFT:
                host.Press(PlaceOf(next.button.x, next.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when next.button.Button == SDLButton.SDL_BUTTON_LEFT:
                host.Move(PlaceOf(next.button.x, next.button.y));
                host.Release();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                host.Wheel(new(next.wheel.x, next.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                host.Type(next.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when Keys.From(next.key.key) is not Key.None and var key:
                host.Press(key);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when Keys.From(next.key.key) is not Key.None and var key:
                host.Release(key);
                break;
        }
    }

    private Vector2 PlaceOf(float x, float y) => Screen.FromWindow(new Vector2(x, y) * window.Density);

    private void SetFocus(bool has)
    {
        if (hasFocus != has)
        {
            (hasFocus, HasNews) = (has, true);
            host.Post(() => Desktop.FocusChanged?.Invoke(has));
        }
    }
}
