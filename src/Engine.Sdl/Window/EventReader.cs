using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Forwards SDL events to the host.</summary>
internal sealed unsafe class EventReader(Host host, Window window)
{
    /// <summary>A click this soon after the window has gained the focus is the one that brought it.</summary>
    private const ulong FocusClickNanoseconds = 100_000_000;

    private ulong _focusTime;

    /// <summary>True if SDL took the button for held when the focus came back. It misses a release over another window, and then the next press too.</summary>
    private bool _mayMissPress;

    /// <summary>True until its loss is reported, because not every display reports the focus.</summary>
    public bool HasFocus { get; private set; } = true;

    /// <summary>True once a quit was requested. The host runs one more frame, to receive the focus loss.</summary>
    public bool IsClosed { get; private set; }

    /// <summary>True if the focus changed in the last read. The host must then run a frame in any case.</summary>
    public bool FocusChanged { get; private set; }

    /// <summary>True if the last read found that the window has lost its picture or changed its size.</summary>
    public bool IsExposed { get; private set; }

    public void Read()
    {
        FocusChanged = IsExposed = false;
        SDL_Event sdlEvent;
        while (SDL_PollEvent(&sdlEvent))
        {
            Handle(sdlEvent);
        }

        if (host.QuitRequested && !IsClosed)
        {
            IsClosed = true;
            SetFocus(false);
        }
    }

    /// <summary>Blocks until an event arrives, for at most half a second.</summary>
    public void Wait() => SDL_WaitEventTimeout(null, 500);

    private void Handle(in SDL_Event sdlEvent)
    {
        switch (sdlEvent.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                IsClosed = true;
                SetFocus(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                _focusTime = sdlEvent.common.timestamp;
                SetFocus(true);
                EndOldTouch();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST or SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                SetFocus(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED or SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                IsExposed = true;
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when HasFocus: // SDL also reports touches as mouse events
                Move(ToCanvas(sdlEvent.motion.x, sdlEvent.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when sdlEvent.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Press(ToCanvas(sdlEvent.button.x, sdlEvent.button.y), sdlEvent.common.timestamp);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when sdlEvent.button.Button == SDLButton.SDL_BUTTON_LEFT:
                host.Move(ToCanvas(sdlEvent.button.x, sdlEvent.button.y));
                host.Release();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL when HasFocus:
                host.Wheel(new(sdlEvent.wheel.x, sdlEvent.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                host.Type(sdlEvent.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when Keys.From(sdlEvent.key.key) is not Key.None and var key:
                host.Press(key);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when Keys.From(sdlEvent.key.key) is not Key.None and var key:
                host.Release(key);
                break;
        }
    }

    /// <summary>The click that brings the player back from another window may steer, but must not press what happens to be there.</summary>
    private void Press(Vector2 at, ulong time)
    {
        _mayMissPress = false;
        if (HasFocus && time >= _focusTime + FocusClickNanoseconds)
        {
            host.Press(at);
        }
        else
        {
            SetFocus(true); // without a window manager, only the click tells
            host.Hold(at);
        }
    }

    /// <summary>Ends the touch from before the focus went, without a click.</summary>
    private void EndOldTouch()
    {
        float x, y;
        _mayMissPress = SDL_GetMouseState(&x, &y).HasFlag(SDL_MouseButtonFlags.SDL_BUTTON_LMASK);
        if (_mayMissPress)
        {
            host.Hold(ToCanvas(x, y));
            host.Release();
        }
    }

    /// <summary>Also notices a press that SDL has missed, so that the first drag after a return steers.</summary>
    private void Move(Vector2 to)
    {
        host.Move(to);
        if (_mayMissPress && SDL_GetGlobalMouseState(null, null).HasFlag(SDL_MouseButtonFlags.SDL_BUTTON_LMASK))
        {
            _mayMissPress = false;
            host.Hold(to);
        }
    }

    private Vector2 ToCanvas(float x, float y) => Screen.FromWindow(new Vector2(x, y) * window.PixelDensity);

    private void SetFocus(bool focused)
    {
        if (HasFocus != focused)
        {
            HasFocus = focused;
            FocusChanged = true;
            host.Post(() => Desktop.ChangeFocus(focused));
        }
    }
}
