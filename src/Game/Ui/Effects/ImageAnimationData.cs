using Engine;

namespace Game;

/// <summary>Pictures that follow each other.</summary>
[Table]
public sealed class ImageAnimationData
{
    /// <summary>Pictures a second.</summary>
    public int FrameRate = 60;
    public bool IsLoop;
    public List<Sprite> Sprites = [];
}
