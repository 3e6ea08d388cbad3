/*
 * Tests two text effects on a bare engine host with a null device. The fade test steps through
 * time and compares letter alphas, and the curve test compares modified letters with the label's
 * own flat ones.
 */
using Engine;
using Game.Extras;

namespace Game.Tests.Extras;

public sealed class AnimatedTextTests : IDisposable
{
    private readonly Host _host = new(new HostOptions { Device = new NullDevice() });

    public void Dispose() => _host.Dispose();

    [Fact]
    public void LettersFadeInSequentiallyOnEachLayer()
    {
        var controller = Scenes.Add(new Canvas()).Add(new AnimatedTextController { Size = new(600, 100) });
        var fade = new AnimatedTextTweenConfiguration { AnimatedTextTweenType = AnimatedTextTweenType.Fade };
        controller.Setup(new AnimatedTextConfig { AnimatedTextDatas = [new() { TweenConfigurations = [fade] }, new() { Offset = new(0, -4) }] });
        controller.Init("abc");
        // The text stays hidden right after Init and must be visible two steps later.
        Assert.Equal(0, controller.Alpha);
        _host.Step();
        _host.Step();
        Assert.Equal(1, controller.Alpha);

        var layers = controller.Children.Cast<Label>().ToList();
        Assert.Equal(["animatedText_0", "animatedText_1"], layers.Select(static layer => layer.Name));
        Assert.Equal(-4, layers[1].WorldPosition.Y - layers[0].WorldPosition.Y);
        // The fades are staggered: after about 0.08 s letter 0 leads letter 1 and letter 2 has not
        // begun, and 0.05 s later letter 2 has.
        _host.Run(0.08f);
        Assert.True(layers[0].GetLetterStyle(0).Alpha > layers[0].GetLetterStyle(1).Alpha);
        Assert.Equal(0, layers[0].GetLetterStyle(2).Alpha);
        _host.Run(0.05f);
        Assert.True(layers[0].GetLetterStyle(2).Alpha > 0);
        _host.Run(0.6f);
        Assert.Equal(1, layers[0].GetLetterStyle(2).Alpha);
    }

    [Fact]
    public void CurvedTextKeepsItsCenterAndLowersItsEnds()
    {
        var letters = new Letters();
        var label = Scenes.Add(new Canvas()).Add(new Label { Text = "ooooo", Size = new(600, 100), Components = [new CircularTextCurve { Radius = 300 }] });
        label.LetterModifier += letters.Keep;
        _host.Step();
        var flat = label.Letters;
        // Only the middle letter keeps its height. The outer two drop equally, by 1 to 30 units on
        // a radius of 300.
        Assert.Equal(flat[2].Center.Y, letters.Kept[2].Center.Y, 0.5f);
        Assert.Equal(letters.Kept[0].Center.Y, letters.Kept[4].Center.Y, 0.5f);
        Assert.InRange(letters.Kept[0].Center.Y, flat[0].Center.Y - 30, flat[0].Center.Y - 1);
        Assert.True(letters.Kept[0].TopLeft.Y < letters.Kept[0].TopRight.Y, "The first letter must tilt to the left.");
    }

    private sealed class Letters
    {
        public Letter[] Kept { get; private set; } = [];

        /// <summary>
        /// A span cannot be stored in a property, so the letters are copied to outlive the
        /// callback.
        /// </summary>
        public void Keep(Span<Letter> letters) => Kept = letters.ToArray();
    }
}
