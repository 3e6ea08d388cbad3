using SDL;

namespace Engine.Tests;

/// <summary>The main loop, in an offscreen window that gets the events of a desktop.</summary>
public sealed unsafe class SdlDeviceTests
{
    [Theory]
    [InlineData(true, new long[] { 1, 2, 2, 2, 3, 4 })]
    [InlineData(false, new long[] { 1, 2, 3, 4, 5, 6 })]
    public void OnlyAGameRestsWithoutTheFocusAndAClickWakesIt(bool isGame, long[] expectedFrames)
    {
        using var device = new SdlDevice(new SdlOptions { Offscreen = true, RestsWithoutFocus = isGame });
        using var host = new Host(new HostOptions { Device = device });
        List<long> frames = [];
        var script = new Queue<SDL_EventType>(
        [
            SDL_EventType.SDL_EVENT_CLIPBOARD_UPDATE, // not every display reports that the window has the focus
            SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST, // this frame saves the game
            SDL_EventType.SDL_EVENT_MOUSE_MOTION,
            SDL_EventType.SDL_EVENT_WINDOW_RESTORED,
            SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN,
            SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP,
        ]);

        device.Run(host, () =>
        {
            frames.Add(host.FrameNumber);
            return !script.TryDequeue(out var next) || !Push(next);
        });

        Assert.Equal([0, .. expectedFrames], frames);
    }

    [Fact]
    public void WithoutTheFocusLoadingEndsAndFadesOutBeforeTheGameRests()
    {
        using var device = new SdlDevice(new SdlOptions { Offscreen = true, RestsWithoutFocus = true });
        using var host = new Host(new HostOptions { Device = device }) { IsLoading = true };
        long lastFrame = -1;
        double endOfLoading = 0;
        Push(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST);

        device.Run(host, () =>
        {
            bool rests = host.FrameNumber == lastFrame;
            lastFrame = host.FrameNumber;
            if (lastFrame == 5)
            {
                host.IsLoading = false;
                endOfLoading = Time.Real;
            }

            return rests;
        });

        Assert.True(Time.Real > endOfLoading + 0.25);
    }

    [Theory]
    [InlineData(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST, SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED)]
    [InlineData(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST)] // without a window manager
    [InlineData(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED)] // the window has opened behind another one
    public void TheClickThatBringsTheFocusSteersButPressesNothing(params SDL_EventType[] focusEvents)
    {
        using var device = new SdlDevice(new SdlOptions { Offscreen = true });
        using var host = new Host(new HostOptions { Device = device });
        int clicks = 0;
        Scenes.Add(new Canvas()).Add(new Button { Anchor = Anchor.Fill, OnClick = () => clicks++ });
        List<(bool IsDown, int Clicks)> states = [];
        var script = new Queue<(SDL_EventType Type, ulong Second)>(
        [
            .. focusEvents.Select(static type => (type, 1ul)),
            (SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 1),
            (SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, 1),
            (SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 2),
            (SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, 2),
        ]);

        device.Run(host, () =>
        {
            states.Add((Input.IsDown, clicks));
            return !script.TryDequeue(out var next) || !Push(next.Type, next.Second);
        });

        Assert.Equal([(true, 0), (false, 0), (true, 0), (false, 1)], states.TakeLast(4));
    }

    /// <param name="height">Of the display, in its own units.</param>
    [Theory]
    [InlineData(768, 27, 741, 1, 688)]
    [InlineData(768, 0, 768, 1, 688)] // a panel may be there, of which Wayland doesn't tell
    [InlineData(900, 0, 852, 1, 812)]
    [InlineData(1080, 0, 1032, 1, 960)]
    [InlineData(2160, 0, 2064, 2, 1920)]
    [InlineData(1080, 0, 1020, 1.25f, 970)]
    public void TheWindowIsAsLargeAsFitsWithItsTitleBar(int height, int usableTop, int usableHeight, float scale, float expected)
    {
        int width = height * 16 / 9;
        var display = new DisplaySpace(new() { w = width, h = height }, new() { y = usableTop, w = width, h = usableHeight }, scale);
        var size = display.Fit(new(540, 960));
        Assert.Equal(expected, size.Y, 0.1f);
        Assert.Equal(540f / 960, size.X / size.Y, 0.001f);
        Assert.InRange(display.Center(size.Y), usableTop + 40 * scale, usableTop + usableHeight - size.Y);
    }

    [Fact]
    public void AWindowFitsTheWholeDisplayIfOnlyAnotherOneHasUsableSpace()
    {
        var display = new DisplaySpace(new() { w = 1366, h = 768 }, new() { y = 768, w = 1366, h = -27 }, Scale: 1);
        Assert.Equal(688, display.Fit(new(540, 960)).Y, 0.1f);
    }

    /// <param name="second">When it happens; 0 for now.</param>
    private static bool Push(SDL_EventType type, ulong second = 0)
    {
        var next = new SDL_Event { type = (uint)type };
        next.common.timestamp = second * 1_000_000_000;
        if (type is SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP)
        {
            next.button = next.button with { button = 1, x = 270, y = 480 };
        }

        return SDL3.SDL_PushEvent(&next);
    }
}
