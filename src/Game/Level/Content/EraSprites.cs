using Engine;

namespace Game;

/// <summary>The pictures of an era in the menus.</summary>
public sealed class EraSprites
{
    [Optional]
    public Sprite? BackgroundSprite;

    [Optional]
    public Sprite? WarriorLeft;

    [Optional]
    public Sprite? WarriorRight;
}

/// <summary>What a screen shows of an era.</summary>
public sealed record EraSpritesData(EraSprites Sprites, string EraName, EraDifficultyType DifficultyType);
