using System.Numerics;

namespace Engine.Tests;

public sealed class PointerWatchTests
{
    private static readonly Vector2 _center = new(540, 960);

    [Theory]
    [InlineData(0, 0.1f, 0)]
    [InlineData(0, 0.5f, 1)]
    [InlineData(300, 0.1f, 1)]
    public void APressCountsOnceTheButtonHasBeenUnderTheRestingPointerForAWhile(float pointerMoves, float seconds, int expectedClicks)
    {
        using var host = new Host(new HostOptions { ReactionSeconds = 0.4f });
        int clicks = 0;
        var button = Scenes.Add(new Canvas()).Add(new Button { Size = new(200), Position = new(0, 700), Clicked = () => clicks++ });
        host.Move(_center - new Vector2(0, pointerMoves));
        host.Run(1);

        button.Position = default; // as in a list that closes a gap
        host.Run(seconds);
        host.Press(_center);
        host.Release();
        host.Run(0.1f);
        Assert.Equal(expectedClicks, clicks);
    }
}
