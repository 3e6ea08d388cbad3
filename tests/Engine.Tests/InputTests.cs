/*
 * Tests the way from simulated fingers, wheel and keys to element events. The tests queue input on
 * the host, step it so that the input is dispatched, and compare the order of the entries that
 * handlers left in the shared call list. Tap and Drag press at canvas points, whatever lies there,
 * while the host's own Tap aims at an element. The default canvas is 1080 by 1920, so (540, 960)
 * is its centre, where elements without an anchor or position sit.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class InputTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());
    private readonly Canvas _canvas;
    /// <summary>
    /// Handlers and the poller write to this one list, so it shows the order between them as well
    /// as the number of calls.
    /// </summary>
    private readonly List<string> _calls = [];

    public InputTests() => _canvas = Scenes.Add(new Canvas());

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ClickInvokesASnapshotOfHandlers()
    {
        var button = _canvas.Add(MakeButton("a"));
        // This handler removes the next one while the click is being raised. The removed handler
        // still runs for that click and is gone at the second.
        button.Clicked += () => button.Clicked -= Last;
        button.Clicked += Last;
        _host.Tap(button);
        Assert.Equal(["a", "removed meanwhile"], _calls);
        _host.Tap(button);
        Assert.Equal(["a", "removed meanwhile", "a"], _calls);

        void Last() => _calls.Add("removed meanwhile");
    }

    [Fact]
    public void TopmostElementIsHitAndEventsBubbleToTheNearestHandler()
    {
        var button = _canvas.Add(MakeButton("button"));
        // The image covers the button and is hit first, but handles nothing, so the click goes up
        // to its parent.
        button.Add(new Image { Anchor = Anchor.Fill });
        _host.Tap(button);
        Assert.Equal(["button"], _calls);

        // A fully transparent image still takes the touch. Bubbling stays among its own ancestors,
        // so the button on the canvas below gets nothing.
        var blocker = Scenes.Add(new Canvas { Order = 10, Children = [new Image { Anchor = Anchor.Fill, Color = Color.Clear }] });
        _host.Tap(button);
        Assert.Equal(["button"], _calls);
        Assert.True(Input.IsOverElement);

        // Order 11 lies above the blocker's 10, so the lifted button is clicked. After Restore it
        // is covered again, and the second tap adds nothing.
        var lifted = button.LiftTo(Scenes.Add(new Canvas { Order = 11 }));
        _host.Tap(button);
        lifted.Restore();
        _host.Tap(button);
        Assert.Equal(["button", "button"], _calls);

        blocker.Visible = false;
        _host.Tap(button);
        Assert.Equal(3, _calls.Count);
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
        var group = _canvas.Add(new Element { Size = new(500, 500), Children = [MakeButton("hit")] });
        switch (state)
        {
            case "touches": group.HitTest = HitTestMode.None; break;
            case "interactable": group.Interactable = false; break;
            case "visible": group.Visible = false; break;
            case "scale": group.LocalScale = Vector3.Zero; break;
            // Close to the largest float, so sums with it may overflow; the hit test must still
            // report a miss.
            case "parked": group.Position = new(3.4e38f, 0); break;
            // Transparency alone does not stop touches, unlike Visible.
            case "alpha": group.Alpha = 0; break;
        }

        Tap(new(540, 960));
        Assert.Equal(expected, _calls.Count == 1);
    }

    [Fact]
    public void ClippedAreasAreNotHitUnlessClippingIsIgnored()
    {
        var button = MakeButton("hit");
        var inner = new Element { Size = new(2000, 2000), ClipsChildren = true, Children = [button] };
        // The outer clip shows only x from 515 to 565, and the larger inner clip must not widen
        // it. The button reaches from 490 to 590, so 580 is on the button but clipped away.
        _canvas.Add(new Element { Size = new(50, 50), ClipsChildren = true, Children = [inner] });
        Tap(new(540, 960));
        Assert.Single(_calls);
        Tap(new(580, 960));
        Assert.Single(_calls);
        button.IgnoresClip = true;
        Tap(new(580, 960));
        Assert.Equal(2, _calls.Count);
    }

    [Fact]
    public void AButtonThatShrinksUnderAFingerAtItsEdgeIsClicked()
    {
        var button = _canvas.Add(MakeButton("clicked"));
        // The press shrinks the button from 490 to 590 down to 492.5 to 587.5, which leaves the
        // finger at 589 outside. The click must still count.
        button.Pressed += _ => button.LocalScale = new Vector3(0.95f);
        Tap(new(589, 960));
        Assert.Equal(["clicked"], _calls);
    }

    [Fact]
    public void PressesAreDispatchedBeforeUpdateAndTapsTakeTwoFrames()
    {
        var image = _canvas.Add(new Image { Size = new(100, 100) });
        image.Pressed += _ => _calls.Add("pressed");
        image.Released += _ => _calls.Add("released");
        Scenes.Add(new InputPoller(_calls));
        // Press and release are both queued before the first step. They are spread over two
        // frames, so that code polling in Update sees each of them.
        _host.Press(new Vector2(540, 960));
        _host.Release();
        _host.Step();
        _host.Step();
        _host.Step();
        Assert.Equal(["pressed", "down", "released", "up"], _calls);
    }

    [Fact]
    public void PressSelectsAndPressingEmptySpaceDeselects()
    {
        Image MakeChoice(string name, float x)
        {
            var choice = _canvas.Add(new Image { Position = new(x, 0), Size = new(100, 100) });
            choice.Selected += () => _calls.Add($"+{name}");
            choice.Deselected += () => _calls.Add($"-{name}");
            return choice;
        }

        var a = MakeChoice("a", 0);
        var b = MakeChoice("b", 200);
        // The second tap on the selected image raises nothing. Selecting b, pressing empty space,
        // ClearSelection and deactivating the image each deselect the one before.
        _host.Tap(a);
        _host.Tap(a);
        _host.Tap(b);
        Tap(new(10, 10));
        _host.Tap(a);
        Input.ClearSelection();
        _host.Tap(a);
        a.Active = false;
        Assert.Equal(["+a", "-a", "+b", "-b", "+a", "-a", "+a", "-a"], _calls);
    }

    [Fact]
    public void DraggingAButtonScrollsTheViewInsteadOfClicking()
    {
        var view = _canvas.Add(new ScrollView { Size = new(400, 500) });
        var button = view.Content.Add(MakeButton("clicked"));
        view.Content.Layout = new Column();
        // The content is 1500 high in a view of 500, which leaves 1000 to scroll; position 1 is
        // the top.
        button.Size = new(400, 1500);
        button.Released += _ => _calls.Add("released");
        _host.Step();
        Assert.Equal(1, view.ScrollPosition.Y);

        // A move of 8 is too short to count as a drag, so the button still clicks.
        Drag(new(540, 900), new(540, 908));
        Assert.Equal(["released", "clicked"], _calls);

        _calls.Clear();
        // The finger moves 210, but the first 10 are used up in recognising the drag. The button
        // still gets its release, only no click.
        Drag(new(540, 900), new(540, 1110));
        Assert.Equal(["released"], _calls);
        Assert.Equal(0.8f, view.ScrollPosition.Y, 0.001f); // 200 of 1000
        // The view may glide on after the release, so only the direction is certain.
        _host.Run(3);
        Assert.InRange(view.ScrollPosition.Y, 0, 0.8f);

        Drag(new(540, 900), new(540, 3000));
        _host.Run(3);
        Assert.Equal(0, view.ScrollPosition.Y, 0.001f); // sprang back from overscroll
        _host.Move(new(540, 960));
        _host.Wheel(new(0, 1));
        _host.Run(0.5f);
        // One wheel notch moves the view by 120 of the 1000.
        Assert.Equal(0.12f, view.ScrollPosition.Y, 0.001f);
    }

    [Fact]
    public void ATapOnAViewThatGlidesOnlyStopsIt()
    {
        var view = _canvas.Add(new ScrollView { Size = new(400, 500) });
        view.Content.Layout = new Column();
        view.Content.Add(MakeButton("clicked")).Size = new(400, 3000);
        _host.Press(new Vector2(540, 800));
        // Thirty units in each frame give the view speed, so that it glides on after the release.
        for (int y = 800; y <= 1100; y += 30)
        {
            _host.Move(new(540, y));
            _host.Step();
        }

        _host.Release();
        _host.Run(0.1f);
        float before = view.ScrollPosition.Y;
        // The press lands while the view moves, so it only stops it. The tolerance of 0.02 covers
        // the distance glided during the tap itself.
        Tap(new(540, 960));
        float stopped = view.ScrollPosition.Y;
        _host.Run(1);
        Assert.Empty(_calls);
        Assert.Equal(stopped, view.ScrollPosition.Y);
        Assert.Equal(before, stopped, 0.02f);

        // The view is at rest now, so the same tap reaches the button.
        Tap(new(540, 960));
        Assert.Equal(["clicked"], _calls);
    }

    [Fact]
    public void FindsThePositionThatCentresAnItem()
    {
        var view = _canvas.Add(new ScrollView { Size = new(400, 100), Horizontal = true, Vertical = false });
        view.Content.Anchor = Anchor.FillLeft;
        view.Content.Size = new(1400, 0);
        var item = view.Content.Add(new Element { Anchor = Anchor.Left, Position = new(650, 0), Size = new(100, 100) });
        // The item's centre is at 650 + 50 = 700 in the content and the view's at 200, so the
        // content has to scroll by 500 of 1000. That puts the item at the canvas centre, 540.
        view.ScrollTo(view.PositionOf(item), 0.2f);
        _host.Run(0.3f);
        Assert.Equal(540, (item.GetCorner(0).X + item.GetCorner(2).X) / 2, 0.1f);
        item.Position = Vector2.Zero;
        // An item at the very start cannot be centred without scrolling past the edge, so the
        // position stops at 0.
        Assert.Equal(0, view.PositionOf(item).X);
    }

    [Fact]
    public void MovingWithinAButtonStillClicksOutsideAScrollView()
    {
        _canvas.Add(MakeButton("clicked"));
        // Moving 60 stays on the button, which ends at 590, and clicks. The second drag leaves it
        // and does not.
        Drag(new(500, 960), new(560, 960));
        Drag(new(500, 960), new(800, 960));
        Assert.Equal(["clicked"], _calls);
    }

    /// <summary>A player who switches to another window with the button held comes back like this.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AHoldEndsTheTouchBeforeItWithoutAClickOrADrop(bool isDragged)
    {
        var button = _canvas.Add(MakeButton("clicked"));
        // Tells the two endings apart by position: a drag that is broken off reports a point
        // outside the canvas, so no drop target can be under it.
        button.DragEnded += touch => _calls.Add(_canvas.Rectangle.Contains(touch.Position) ? "dropped" : "returned");
        var center = Screen.Size / 2;
        _host.Press(center);
        _host.Move(center + new Vector2(isDragged ? 50 : 0, 0));
        _host.Step();
        // Hold arrives while the first press has not been released, so it has to end that touch.
        // Without a drag nothing is reported at all.
        _host.Hold(center);
        _host.Step();
        _host.Release();
        _host.Step();
        Assert.Equal(isDragged ? ["returned"] : [], _calls);
    }

    [Fact]
    public void FingersDragSeparately()
    {
        // Each finger loses the first 10 units to recognising its drag: 50 becomes 40 and -60
        // becomes -50. The later move of the right finger counts in full, and the left finger's
        // release does not disturb it.
        _canvas.Add(new Image { Anchor = Anchor.Left, Size = new(200, 200) }).Dragged += touch => _calls.Add($"left {touch.Delta.X:0}");
        _canvas.Add(new Image { Anchor = Anchor.Right, Size = new(200, 200) }).Dragged += touch => _calls.Add($"right {touch.Delta.X:0}");
        _host.Press(new Vector2(100, 960), 0);
        _host.Press(new Vector2(980, 960), 1);
        _host.Move(new(150, 960), 0);
        _host.Move(new(920, 960), 1);
        _host.Release(0);
        _host.Step();
        _host.Step();
        _host.Move(new(900, 960), 1);
        _host.Step();
        Assert.Equal(["left 40", "right -50", "right -20"], _calls);
    }

    [Fact]
    public void TextFieldEditsWholeGraphemeClusters()
    {
        var field = _canvas.Add(new TextField { Size = new(400, 80), MaxLength = 6 });
        field.Submitted += _calls.Add;
        // The field has no focus yet, so this text must be lost.
        _host.Type("nobody listens");
        _host.Tap(field);
        // The e with its combining accent is one of the six allowed characters, and the line break
        // is dropped without submitting.
        _host.Type("Zoe\u0301\n");
        // Four more were wanted than fit: ß, the thumb with its skin tone and é fill the field,
        // and the exclamation marks are cut off.
        _host.Type("ß👍🏽é!!!");
        _host.Press(Key.Enter);
        // The two Backspaces take away é and then the whole thumb; Home and Delete remove the Z.
        _host.Press(Key.Backspace);
        _host.Press(Key.Backspace);
        _host.Press(Key.Home);
        _host.Press(Key.Delete);
        _host.Press(Key.Enter);
        Desktop.Clipboard = "\tŁu";
        // Control stays held for the keys after it. V pastes at the start, where Delete left the
        // caret, without the tab. A then selects everything, so that Mia replaces it.
        _host.Press(Key.Control);
        _host.Press(Key.V);
        _host.Press(Key.Enter);
        _host.Press(Key.A);
        _host.Type("Mia");
        _host.Press(Key.Enter);
        _host.Step();
        Assert.Equal(["Zoe\u0301ß👍🏽é", "oe\u0301ß", "Łuoe\u0301ß", "Mia"], _calls);
    }

    private Button MakeButton(string name) => new() { Size = new(100, 100), OnClick = () => _calls.Add(name) };

    private void Tap(Vector2 at) => Drag(at, at);

    /// <summary>
    /// The press gets a frame of its own; the move and the release share the next one.
    /// </summary>
    private void Drag(Vector2 from, Vector2 to)
    {
        _host.Press(from);
        _host.Step();
        _host.Move(to);
        _host.Release();
        _host.Step();
    }

    private sealed class InputPoller(List<string> calls) : SceneObject
    {
        protected override void Update()
        {
            if (Input.WasPressed)
            {
                calls.Add("down");
            }

            if (Input.WasReleased)
            {
                calls.Add("up");
            }
        }
    }
}
