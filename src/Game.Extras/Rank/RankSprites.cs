using Engine;
using Game.Core;

namespace Game.Extras;

public sealed class RankSprites
{
    /// <summary>How many rank levels share a badge.</summary>
    public int RankSpriteRepeatCount = 5;

    public List<Sprite> Sprites = [];

    public Sprite GetRankSprite(int level) => Sprites.GetItemInRange(RankSpriteRepeatCount == 0 ? 0 : (level - 1) / RankSpriteRepeatCount);
}
