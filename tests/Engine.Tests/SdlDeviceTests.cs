using SDL;

namespace Engine.Tests;

/// <summary>The main loop, in an offscreen window that gets the events of a desktop.</summary>
public sealed unsafe class SdlDeviceTests
{
    [Theory]
    [InlineData(true, new long[] { 1, 2, 2, 2, 3, 4 })]
    [InlineData(false, new long[] { 1, 2, 3, 4, 5, 6 })]
    public void OnlyAGameRestsWithoutTheFocusAndTheClickThatBringsItBackCounts(bool isGame, long[] expectedFrames)
    {
        using var device = new SdlDevice(new SdlOptions { Offscreen = true, RestsWithoutFocus = isGame });
        using var host = new Host(new HostOptions { Device = device });
        List<long> frames = [];
        int clicks = 0;
        Scenes.Add(new Canvas()).Add(new Button { Anchor = Anchor.Fill, OnClick = () => clicks++ });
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
        Assert.Equal(1, clicks);
    }

    /// <param name="height">Of the display, in its own units.</param>
    [Theory]
    [InlineData(768, 27, 741, 1, 688)]
    [InlineData(768, 0, 768, 1, 688)] // a panel may be there, of which Wayland doesn't tell
    [InlineData(900, 0, 852, 1, 812)]
    [InlineData(1080, 0, 1032, 1, 960)]
    [InlineData(2160, 0, 2064, 2, 1920)]
    [InlineData(1080, 0, 1020, 1.25f, 970)]
    public void TheWindowIsAsLargeAsFitsWithItsTitleBar(float height, float usableTop, float usableHeight, float scale, float expected)
    {
        var display = new DisplaySpace(height, usableTop, new(height * 16 / 9, usableHeight), scale);
        var size = display.Fit(new(540, 960));
        Assert.Equal(expected, size.Y, 0.1f);
        Assert.Equal(540f / 960, size.X / size.Y, 0.001f);
        Assert.InRange(display.Center(size.Y), usableTop + 40 * scale, usableTop + usableHeight - size.Y);
    }

    private static bool Push(SDL_EventType type)
    {
        var next = new SDL_Event { type = (uint)type };
        if (type is SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP)
        {
            next.button = next.button with { button = 1, x = 270, y = 480 };
        }

        return SDL3.SDL_PushEvent(&next);
    }
}
