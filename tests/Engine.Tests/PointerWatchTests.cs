/*
 * Checks that a press counts only when its target has been under that point for the reaction time,
 * here 0.4 seconds, so that a player does not hit something that has just appeared. Tests let the
 * scene settle for a second, change it, and click after a wait shorter or longer than that time.
 * The clicks of all buttons from CreateButton add up in _clicks, and ClicksAfter and ClicksAt
 * return this running total, so expected values grow within a test.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class PointerWatchTests : IDisposable
{
    private static readonly Vector2 _center = new(540, 960);

    private readonly Host _host = new(new HostOptions { ReactionSeconds = 0.4f });
    private int _clicks;

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(0, 0.1f, 0)]
    [InlineData(0, 0.5f, 1)]
    [InlineData(300, 0.1f, 0)] // the hand was on its way to what was there before
    [InlineData(300, 0.5f, 1)]
    public void APressCountsOnceTheButtonHasBeenThereForAWhile(float pointerMoves, float seconds, int expectedClicks)
    {
        var button = Scenes.Add(new Canvas()).Add(CreateButton(new(0, 700)));
        _host.Move(_center - new Vector2(0, pointerMoves));
        _host.Run(1);

        button.Position = default; // as in a list that closes a gap
        Assert.Equal(expectedClicks, ClicksAfter(seconds));

        // Appearing anew has to count like moving: the second round gives the same result again,
        // hence twice the clicks.
        button.Active = false;
        _host.Move(_center - new Vector2(0, pointerMoves));
        _host.Run(1);
        button.Active = true;
        Assert.Equal(2 * expectedClicks, ClicksAfter(seconds));
    }

    /// <summary>
    /// Each click comes after only 0.05 seconds, far below the reaction time, and still has to
    /// count, because these movements do not make a button new.
    /// </summary>
    [Fact]
    public void ButtonsThatPulseScrollOrSlideInWithTheirPageAreNotNew()
    {
        var canvas = Scenes.Add(new Canvas());
        var pulsing = canvas.Add(CreateButton(default));
        Settle();
        pulsing.LocalScale = new(1.2f);
        pulsing.Position = new(0, 20);
        Assert.Equal(1, ClicksAfter(0.05f));
        pulsing.Destroy();

        var page = canvas.Add(new Element { Anchor = Anchor.Fill, MovesAsAWhole = true, Position = new(1080, 0), Children = [CreateButton(default)] });
        Settle();
        // The page slides in by its full width, and MovesAsAWhole keeps its button from counting
        // as new.
        page.Position = default;
        Assert.Equal(2, ClicksAfter(0.05f));
        page.Destroy();

        var list = canvas.Add(new ScrollView { Anchor = Anchor.Fill });
        list.Content.Size = new(0, 4000);
        list.Content.Fitter = null;
        list.Content.Add(CreateButton(new(0, 300)));
        Settle();
        // The button is 2000 - 300 = 1700 below the top of the content, so scrolling by 740 brings
        // it to 960, the middle of the canvas.
        list.Content.Position = new(0, 740);
        Assert.Equal(3, ClicksAfter(0.05f));
    }

    /// <summary>
    /// A button with scale 0 or alpha 0 cannot be seen, so its time starts when both are 1, not
    /// when it was added.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AButtonIsNewWhenItCanBeSeen(bool isScaled)
    {
        var button = Scenes.Add(new Canvas()).Add(CreateButton(default));
        button.LocalScale = new(isScaled ? 0 : 1);
        button.Alpha = isScaled ? 1 : 0;
        Settle();
        (button.LocalScale, button.Alpha) = (new(1), 1);
        Assert.Equal(0, ClicksAfter(0.1f));
        Assert.Equal(1, ClicksAfter(0.5f));
    }

    /// <summary>
    /// The button has not moved, but the dialog took the pointer until now, so the wait starts when
    /// the dialog goes.
    /// </summary>
    [Fact]
    public void AButtonIsNewWhenWhatHasCoveredItIsGone()
    {
        var canvas = Scenes.Add(new Canvas());
        canvas.Add(CreateButton(default));
        var dialog = canvas.Add(new Button { Anchor = Anchor.Fill });
        _host.Move(_center);
        _host.Run(1);
        dialog.Destroy();
        Assert.Equal(0, ClicksAfter(0.1f));
        Assert.Equal(1, ClicksAfter(0.5f));
    }

    [Fact]
    public void APointerThatComesToRestOnAButtonMayClickAtOnce()
    {
        Scenes.Add(new Canvas()).Add(CreateButton(default));
        Settle();
        // The button reaches 100 units from the middle, so only the last point is inside, for 0.05
        // seconds. The click counts because the button stood still and the pointer came to it.
        foreach (float x in (float[])[-125, -110, -100, -95])
        {
            _host.Move(_center + new Vector2(x, 0));
            _host.Run(0.05f);
        }

        Assert.Equal(1, ClicksAt(_center + new Vector2(-95, 0)));
    }

    /// <summary>
    /// While pressed, the button reaches only 96 units from its middle, so the pointer at 98 is
    /// outside until the release. Neither the current click nor the next may be lost by that.
    /// </summary>
    [Fact]
    public void QuickClicksCountAtTheEdgeOfAButtonThatShrinksWhilePressed()
    {
        var button = Scenes.Add(new Canvas()).Add(CreateButton(default));
        button.Pressed += _ => button.LocalScale = new(0.96f);
        button.Released += _ => button.LocalScale = new(1);
        var edge = _center + new Vector2(98, 0);
        _host.Move(edge);
        _host.Run(1);
        for (int clicks = 1; clicks <= 5; clicks++)
        {
            Assert.Equal(clicks, ClicksAt(edge));
        }
    }

    /// <summary>
    /// A press that was ignored must not stay pending and block the next one.
    /// </summary>
    [Fact]
    public void AnIgnoredPressLeavesTheNextOneFree()
    {
        int selections = 0;
        Scenes.Add(new Canvas()).Add(new Element { Anchor = Anchor.Fill, HitTest = HitTestMode.Block }).Selected += () => selections++;
        ClicksAfter(0.1f);
        Assert.Equal(0, selections);
        ClicksAfter(0.5f);
        Assert.Equal(1, selections);
    }

    [Fact]
    public void TapsThatGoOnDoNotReachAButtonThatHasComeUnderThem()
    {
        var canvas = Scenes.Add(new Canvas());
        var first = canvas.Add(new Button { Size = new(200) });
        first.Clicked += () =>
        {
            first.Destroy();
            canvas.Add(CreateButton(default));
        };
        Settle();
        // The taps last a second in all, longer than the reaction time, yet none may count: the
        // wait ends only after a pause in the tapping. After that pause, quick taps work again.
        for (int taps = 0; taps < 5; taps++) // one each 0.2 s
        {
            Assert.Equal(0, ClicksAt(_center));
        }

        Assert.Equal(1, ClicksAfter(0.5f));
        Assert.Equal(2, ClicksAt(_center));
    }

    private Button CreateButton(Vector2 position) => new() { Size = new(200), Position = position, OnClick = () => _clicks++ };

    /// <summary>
    /// Rests the pointer in the corner, away from the middle, for longer than the reaction time.
    /// </summary>
    private void Settle()
    {
        _host.Move(default);
        _host.Run(1);
    }

    /// <summary>Moves the pointer to the middle and clicks there.</summary>
    private int ClicksAfter(float seconds)
    {
        _host.Run(seconds);
        return ClicksAt(_center);
    }

    /// <summary>
    /// Takes 0.2 seconds, half of it with the button down, which is part of the time that a target
    /// has been in place at the next click.
    /// </summary>
    private int ClicksAt(Vector2 point)
    {
        _host.Press(point);
        _host.Run(0.1f);
        _host.Release();
        _host.Run(0.1f);
        return _clicks;
    }
}
