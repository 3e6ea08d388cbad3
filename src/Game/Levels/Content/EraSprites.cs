using Engine;
using Game.Data;

namespace Game.Levels;

/// <summary>An era's menu sprites.</summary>
public sealed class EraSprites
{
    [Optional]
    public Sprite? BackgroundSprite;

    [Optional]
    public Sprite? WarriorLeft;

    [Optional]
    public Sprite? WarriorRight;
}

/// <summary>The data that menus need to display an era.</summary>
public sealed record EraSpritesData(EraSprites Sprites, string EraName, EraDifficultyType DifficultyType, EraTheme Theme);
