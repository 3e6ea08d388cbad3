using Game.Data;

namespace Game.Levels;

/// <summary>The data that menus need to display an era.</summary>
public sealed record EraSpritesData(string EraName, EraDifficultyType DifficultyType, EraTheme Theme);
