/*
 * Tests four small widgets, each placed on a shared canvas in a game that is not booted. Time
 * passes only through Wait, so each animation can be examined at a chosen moment.
 */
using System.Numerics;
using Engine;
using Game.Extras;

namespace Game.Tests.Extras;

public sealed class WidgetTests : IDisposable
{
    private readonly TestGame _game = TestGame.WithoutBoot();
    private readonly Canvas _canvas = Scenes.Add(new Canvas());

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AStoppedWheelKeepsItsMultiplier()
    {
        var wheel = _canvas.Add(new FortuneWheel());
        wheel.Init();
        _game.Wait(0.75f);
        wheel.StopRotate();
        // The extra wait shows that the multiplier no longer changes once the wheel is stopped.
        _game.Wait(0.3f);
        Assert.Equal(1.3f, wheel.Multiplier);
    }

    [Fact]
    public void InfoElementsRegainTheirScaleEvenIfReopenedHalfway()
    {
        var element = _canvas.Add(new Element { LocalScale = new(2) });
        var info = _canvas.Add(new GetStrongerInfoContainer([element], new Button()));
        info.Init();
        _game.Wait(0.3f);
        // The scale is partway between 0 and 2 here. Init must start again from zero without
        // taking this interim value as the one to return to.
        info.Init();
        Assert.Equal(Vector3.Zero, element.LocalScale);
        _game.Wait(1);
        Assert.Equal(new Vector3(2), element.LocalScale);
    }

    [Fact]
    public void ALockedTextChangesOnlyByForce()
    {
        var text = _canvas.Add(new UpdateableText(40));
        text.UpdateText("+30");
        text.ToggleUpdateableState(false);
        text.UpdateText("+40");
        Assert.Equal("+30", text.Text);
        text.ForceUpdateText("12h 0m");
        Assert.Equal("12h 0m", text.Text);
    }

    [Theory]
    [InlineData(true, 25)]
    [InlineData(false, -25)]
    public void TheChangeArrowPassesThroughItsRestPosition(bool isUpgrade, float end)
    {
        var arrow = _canvas.Add(new ValueChangeIndicator());
        arrow.Setup();
        arrow.Init(isUpgrade);
        // The arrow starts at the opposite end: an upgrade moves from -25 through 0 to 25, and a
        // downgrade the reverse.
        Assert.Equal(-end, arrow.Position.Y);
        _game.Wait(1);
        Assert.Equal(end, arrow.Position.Y);
    }
}
