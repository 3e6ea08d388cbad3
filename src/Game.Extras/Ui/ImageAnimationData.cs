using Engine;

namespace Game.Extras;

/// <summary>The frames of a sprite animation.</summary>
[Table]
public sealed class ImageAnimationData
{
    /// <summary>Frames per second.</summary>
    public int FrameRate = 60;
    public bool IsLoop;
    public List<Sprite> Sprites = [];
}
