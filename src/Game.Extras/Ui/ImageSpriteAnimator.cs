/*
 * Steps through the sprites of an ImageAnimationData in a coroutine and writes each to the Image
 * it is attached to. Init loads the data and plays from the start; pausing keeps the position, so
 * PlayAnimation resumes from there.
 */
using Engine;

namespace Game.Extras;

/// <summary>
/// Plays a sprite animation on its image. The last frame is reserved for the end: playback, looping or not, never
/// shows it before <see cref="CompleteAnimation"/>.
/// </summary>
public sealed class ImageSpriteAnimator : Component
{
    private ImageAnimationData? _imageAnimationData;
    /// <summary>
    /// Counts steps since the last reset. It grows past the sprite count in a loop, and Play wraps
    /// it.
    /// </summary>
    private int _currentFrame;
    private Coroutine _routine;

    public float SpeedMultiplier { get; set; } = 1;

    /// <summary>In seconds, at normal speed.</summary>
    public float AnimationDuration => _imageAnimationData is { } data ? data.Sprites.Count / (float)data.FrameRate : 0;

    public bool ShouldKeepPlaying => _imageAnimationData is { IsLoop: true } || _currentFrame < FinalFrameIndex;

    private int FinalFrameIndex => Math.Max(0, (_imageAnimationData?.Sprites.Count ?? 0) - 1);

    public void Init(ImageAnimationData imageAnimationData)
    {
        SetAnimationData(imageAnimationData);
        PlayAnimation();
    }

    public void SetAnimationData(ImageAnimationData imageAnimationData)
    {
        _imageAnimationData = imageAnimationData;
        ResetAnimation();
    }

    public void PlayAnimation()
    {
        if (_imageAnimationData is { Sprites.Count: > 0 } data)
        {
            _routine.Stop();
            _routine = Run(Play(data));
        }
    }

    public void PauseAnimation() => _routine.Stop();

    public void ResetAnimation()
    {
        PauseAnimation();
        _currentFrame = 0;
        Show(0);
    }

    /// <summary>Stops on the last frame.</summary>
    public void CompleteAnimation()
    {
        PauseAnimation();
        Show(FinalFrameIndex);
    }

    private IEnumerator<Wait> Play(ImageAnimationData data)
    {
        // Worked out once per start, so a new SpeedMultiplier takes effect at the next
        // PlayAnimation.
        var wait = Wait.Seconds(1 / (SpeedMultiplier * data.FrameRate));
        while (ShouldKeepPlaying)
        {
            // With 5 sprites the final index is 4, so frames 0 to 3 are shown. A single sprite
            // gives 0, which must not reach the modulo.
            Show(FinalFrameIndex == 0 ? 0 : _currentFrame % FinalFrameIndex);
            yield return wait;
            _currentFrame++;
        }
    }

    private void Show(int frame)
    {
        // Leaves the image unchanged without data or with an empty sprite list.
        if (_imageAnimationData is { } data && frame < data.Sprites.Count)
        {
            ((Image)Object).Sprite = data.Sprites[frame];
        }
    }
}
