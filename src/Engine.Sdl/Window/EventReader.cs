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
        }
    }

    private Vector2 PlaceOf(float x, float y) => new Vector2(x, y) * window.Density;

    private void SetFocus(bool has)
    {
        if (hasFocus != has)
        {
            (hasFocus, HasNews) = (has, true);
            host.Post(() => Desktop.FocusChanged?.Invoke(has));
        }
    }
}
