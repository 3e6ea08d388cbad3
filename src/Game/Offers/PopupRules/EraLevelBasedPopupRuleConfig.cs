using Game.Data;

namespace Game.Offers;

/// <summary>Counts levels within the current era, from 0.</summary>
public class EraLevelBasedPopupRuleConfig : LevelBasedPopupRuleConfig
{
    protected override int GetLevelIndex(LevelData levels) => levels.currentLevelIndex;
}
