using System.Numerics;

namespace Engine.Tests;

public sealed class InputTests : IDisposable
{
    private readonly Host host = new(new HostOptions());
    private readonly Canvas canvas;
    private readonly List<string> calls = [];

    public InputTests() => canvas = Scenes.Add(new Canvas());

    public void Dispose() => host.Dispose();

    [Fact]
    public void ClickInvokesASnapshotOfHandlersAndCompletesNextClick()
    {
        var button = canvas.Add(MakeButton("a"));
        button.Clicked += () => button.Clicked = null;
        button.Clicked += () => calls.Add("removed meanwhile");
        var next = button.NextClick();
        host.Tap(button);
        Assert.Equal(["a", "removed meanwhile"], calls);
        Assert.True(next.IsDone);
        host.Tap(button);
        Assert.Equal(2, calls.Count);
    }

    [Fact]
    public void TopmostElementIsHitAndEventsBubbleToTheNearestHandler()
    {
        var button = canvas.Add(MakeButton("button"));
        button.Add(new Image { Pin = Pin.Fill });
        host.Tap(button);
        Assert.Equal(["button"], calls);

        var blocker = Scenes.Add(new Canvas { Order = 10, Children = [new Image { Pin = Pin.Fill, Color = Color.Clear }] });
        host.Tap(button);
        Assert.Equal(["button"], calls);
        Assert.True(Input.IsOverElement);

        var lifted = button.LiftTo(Scenes.Add(new Canvas { Order = 11 }));
        host.Tap(button);
        lifted.PutBack();
        host.Tap(button);
        Assert.Equal(["button", "button"], calls);

        blocker.Visible = false;
        host.Tap(button);
        Assert.Equal(3, calls.Count);
    }

    [Theory]
    [InlineData("touches", false)]
    [InlineData("interactable", false)]
    [InlineData("visible", false)]
    [InlineData("scale", false)]
    [InlineData("parked", false)]
    [InlineData("alpha", true)]
    public void AncestorStateDecidesWhetherTouchesArrive(string state, bool expected)
    {
        var group = canvas.Add(new Element { Size = new(500, 500), Children = [MakeButton("hit")] });
        switch (state)
        {
            case "touches": group.Touches = Touches.None; break;
            case "interactable": group.Interactable = false; break;
            case "visible": group.Visible = false; break;
            case "scale": group.LocalScale = Vector3.Zero; break;
            case "parked": group.Position = new(3.4e38f, 0); break;
            case "alpha": group.Alpha = 0; break;
        }

        Tap(new(540, 960));
        Assert.Equal(expected, calls.Count == 1);
    }

    [Fact]
    public void ClippedAreasAreNotHitUnlessClippingIsIgnored()
    {
        var button = MakeButton("hit");
        var inner = new Element { Size = new(2000, 2000), Clips = true, Children = [button] };
        canvas.Add(new Element { Size = new(50, 50), Clips = true, Children = [inner] });
        Tap(new(540, 960));
        Assert.Single(calls);
        Tap(new(580, 960));
        Assert.Single(calls);
        button.IgnoresClip = true;
        Tap(new(580, 960));
        Assert.Equal(2, calls.Count);
    }

    [Fact]
    public void AButtonThatShrinksUnderAFingerAtItsEdgeIsClicked()
    {
        var button = canvas.Add(MakeButton("clicked"));
        button.Pressed = _ => button.LocalScale = new Vector3(0.95f);
        Tap(new(589, 960));
        Assert.Equal(["clicked"], calls);
    }

    [Fact]
    public void PressesAreDispatchedBeforeUpdateAndTapsTakeTwoFrames()
    {
        canvas.Add(new Image { Size = new(100, 100), Pressed = _ => calls.Add("pressed"), Released = _ => calls.Add("released") });
        Scenes.Add(new InputPoller(calls));
        host.Press(new Vector2(540, 960));
        host.Release();
        host.Step();
        host.Step();
        host.Step();
        Assert.Equal(["pressed", "down", "released", "up"], calls);
    }

    [Fact]
    public void PressSelectsAndPressingEmptySpaceDeselects()
    {
        Image MakeChoice(string name, float x) => canvas.Add(new Image
        {
            Position = new(x, 0), Size = new(100, 100), Selected = () => calls.Add($"+{name}"), Deselected = () => calls.Add($"-{name}"),
        });

        var (a, b) = (MakeChoice("a", 0), MakeChoice("b", 200));
        host.Tap(a);
        host.Tap(a);
        host.Tap(b);
        Tap(new(10, 10));
        host.Tap(a);
        Input.ClearSelection();
        host.Tap(a);
        a.Active = false;
        Assert.Equal(["+a", "-a", "+b", "-b", "+a", "-a", "+a", "-a"], calls);
    }

    [Fact]
    public void DraggingAButtonScrollsTheViewInsteadOfClicking()
    {
        var view = canvas.Add(new ScrollView { Size = new(400, 500) });
        var button = view.Content.Add(MakeButton("clicked"));
        view.Content.Layout = new Column();
        button.Size = new(400, 1500);
        button.Released = _ => calls.Add("released");
        host.Step();
        Assert.Equal(1, view.ScrollPosition.Y);

        Drag(new(540, 900), new(540, 908));
        Assert.Equal(["released", "clicked"], calls);

        calls.Clear();
        Drag(new(540, 900), new(540, 1110));
        Assert.Equal(["released"], calls);
        Assert.Equal(0.8f, view.ScrollPosition.Y, 0.001f); // 200 of 1000
        host.Run(3);
        Assert.InRange(view.ScrollPosition.Y, 0, 0.8f);

        Drag(new(540, 900), new(540, 3000));
        host.Run(3);
        Assert.Equal(0, view.ScrollPosition.Y, 0.001f); // sprang back from overscroll
        host.Move(new(540, 960));
        host.Wheel(new(0, 1));
        host.Run(0.5f);
        Assert.Equal(0.12f, view.ScrollPosition.Y, 0.001f);
    }

    [Fact]
    public void FindsThePositionThatCentresAnItem()
    {
        var view = canvas.Add(new ScrollView { Size = new(400, 100), Horizontal = true, Vertical = false });
        view.Content.Pin = Pin.FillLeft;
        view.Content.Size = new(1400, 0);
        var item = view.Content.Add(new Element { Pin = Pin.Left, Position = new(650, 0), Size = new(100, 100) });
        view.ScrollTo(view.PositionOf(item), 0.2f);
        host.Run(0.3f);
        Assert.Equal(540, (item.Corner(0).X + item.Corner(2).X) / 2, 0.1f);
        item.Position = Vector2.Zero;
        Assert.Equal(0, view.PositionOf(item).X);
    }

    [Fact]
    public void MovingWithinAButtonStillClicksOutsideAScrollView()
    {
        canvas.Add(MakeButton("clicked"));
        Drag(new(500, 960), new(560, 960));
        Drag(new(500, 960), new(800, 960));
        Assert.Equal(["clicked"], calls);
    }

    [Fact]
    public void FingersDragSeparately()
    {
        canvas.Add(new Image { Pin = Pin.Left, Size = new(200, 200), Dragged = touch => calls.Add($"left {touch.Delta.X:0}") });
        canvas.Add(new Image { Pin = Pin.Right, Size = new(200, 200), Dragged = touch => calls.Add($"right {touch.Delta.X:0}") });
        host.Press(new Vector2(100, 960), 0);
        host.Press(new Vector2(980, 960), 1);
        host.Move(new(150, 960), 0);
        host.Move(new(920, 960), 1);
        host.Release(0);
        host.Step();
        host.Step();
        host.Move(new(900, 960), 1);
        host.Step();
        Assert.Equal(["left 40", "right -50", "right -20"], calls);
    }

    [Fact]
    public void TextFieldEditsWholeGraphemeClusters()
    {
        var field = canvas.Add(new TextField { Size = new(400, 80), MaxLength = 6, Submitted = text => calls.Add(text) });
        host.Type("nobody listens");
        host.Tap(field);
        host.Type("Zoe\u0301\n");
        host.Type("ß👍🏽é!!!");
        host.Press(Key.Enter);
        host.Press(Key.Backspace);
        host.Press(Key.Backspace);
        host.Press(Key.Home);
        host.Press(Key.Delete);
        host.Press(Key.Enter);
        Desktop.Clipboard = "\tŁu";
        host.Press(Key.Control);
        host.Press(Key.V);
        host.Press(Key.Enter);
        host.Step();
        Assert.Equal(["Zoe\u0301ß👍🏽é", "oe\u0301ß", "Łuoe\u0301ß"], calls);
    }

    [Fact]
    public void SliderFollowsTouchesOnlyWhenMovable()
    {
        var slider = canvas.Add(new Slider { Size = new(400, 40), Max = 10, Moved = value => calls.Add($"{value:0.#}"), Children = [new Image { Pin = Pin.Fill }] });
        Tap(new(440, 960));
        Assert.Empty(calls);
        slider.Movable = true;
        Drag(new(440, 960), new(640, 960));
        Assert.Equal(["2.5", "7.5"], calls);
        slider.Value = 99;
        Assert.Equal(10, slider.Value);
    }

    private Button MakeButton(string name) => new() { Size = new(100, 100), Clicked = () => calls.Add(name) };

    private void Tap(Vector2 at) => Drag(at, at);

    private void Drag(Vector2 from, Vector2 to)
    {
        host.Press(from);
        host.Step();
        host.Move(to);
        host.Release();
        host.Step();
    }

    private sealed class InputPoller(List<string> calls) : SceneObject
    {
        protected override void Update()
        {
            if (Input.WentDown)
            {
                calls.Add("down");
            }

            if (Input.WentUp)
            {
                calls.Add("up");
            }
        }
    }
}
