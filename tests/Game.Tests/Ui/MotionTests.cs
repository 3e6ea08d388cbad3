using System.Numerics;
using Engine;
using Game.Extras;
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class MotionTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());
    private readonly Canvas _canvas = Scenes.Add(new Canvas());

    public void Dispose() => _host.Dispose();

    [Fact]
    public void LoadingDotsCycleAndRestartWhenEnabled()
    {
        var label = _canvas.Add(new Label { Text = "Loading", Components = [new ThreeDotsPostfix()] });
        var seen = new List<string>();
        for (int frame = 0; frame < 36; frame++)
        {
            _host.Step();
            if (seen.LastOrDefault() != label.Text)
            {
                seen.Add(label.Text);
            }
        }

        Assert.Equal(["Loading", "Loading.", "Loading..", "Loading...", "Loading"], seen.Take(5));
        _host.Run(0.1f);
        label.Active = false;
        label.Active = true;
        Assert.Equal("Loading", label.Text);
    }

    [Fact]
    public void ASweepCrossesItsParentAndPauses()
    {
        var light = _canvas.Add(new Element { Components = [new MoveLeftToRightAnchor { OffsetPercentageX = 0.2f }] });
        Assert.Equal((new Vector2(-1.2f, 0), new Vector2(-0.2f, 1)), (light.AnchorMin, light.AnchorMax));
        _host.Run(1.1f);
        Assert.Equal((new Vector2(1.2f, 0), new Vector2(2.2f, 1)), (light.AnchorMin, light.AnchorMax));
        _host.Run(1.8f);
        Assert.Equal(1.2f, light.AnchorMin.X);
        _host.Run(0.4f);
        Assert.InRange(light.AnchorMin.X, -1.2f, 1);
    }

    [Fact]
    public void LoopingAnimationsResetWhenToggled()
    {
        var image = _canvas.Add(new Image { Color = new(1, 0.5f, 0, 0.8f), Position = new(30, 40), Components = [new AlphaTweener(), new MoveUpAndDown(), new ScaleUpAndDown()] });
        _host.Run(0.5f);
        Assert.InRange(image.Color.A, 0.1f, 0.7f);
        image.Active = false;
        Assert.Equal(new Color(1, 0.5f, 0, 0.8f), image.Color);
        image.Active = true;
        Assert.Equal((30f, 1f), (image.Position.Y, image.LocalScale.X)); // the animation starts 10 units below the rest position
    }

    [Fact]
    public void ASecondClickDuringAShakeLeavesNoRotation()
    {
        var button = _canvas.Add(new Button { Size = new(100), Components = [new ShakeRotationOnClick()] });
        _host.Tap(button);
        _host.Run(0.05f);
        _host.Tap(button);
        _host.Run(0.3f);
        Assert.Equal(Quaternion.Identity, button.LocalRotation);
    }
}
