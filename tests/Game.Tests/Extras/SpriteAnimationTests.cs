/*
 * Steps an image animation frame by frame and records the sprite names shown, with and without
 * looping.
 */
using Engine;
using Game.Extras;

namespace Game.Tests.Extras;

public sealed class SpriteAnimationTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());
    private readonly Canvas _canvas = Scenes.Add(new Canvas());

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(false, "0 1 2 3")]
    [InlineData(true, "0 1 2 3 0 1")]
    public void SpriteAnimationHoldsBackTheLastFrameUntilCompleted(bool isLoop, string order)
    {
        var sprites = Enumerable.Range(0, 5).Select(i => new Sprite($"{i}", Sprite.White.Texture, default)).ToList();
        var image = _canvas.Add(new Image());
        var animator = image.Add(new ImageSpriteAnimator());
        animator.Init(new ImageAnimationData { FrameRate = 10, IsLoop = isLoop, Sprites = sprites });
        // Five sprites at 10 per second take 0.5 s, the held-back last one included.
        Assert.Equal(0.5f, animator.AnimationDuration);
        var seen = new List<string> { image.Sprite!.Name };
        // 34 steps of 1/60 s are about 0.57 s. Sprites 0 to 3 fill 0.4 s, so a loop gets as far as
        // sprite 1 again.
        for (int frame = 0; frame < 34; frame++)
        {
            _host.Step();
            // Only changes are recorded, as a sprite stays for several steps.
            if (seen[^1] != image.Sprite.Name)
            {
                seen.Add(image.Sprite.Name);
            }
        }

        Assert.Equal(order, string.Join(' ', seen));
        animator.CompleteAnimation();
        Assert.Equal("4", image.Sprite.Name);
    }
}
