using Game.Data;

namespace Game.Offers;

/// <summary>Counts levels across all eras.</summary>
public class GlobalLevelBasedPopupRuleConfig : LevelBasedPopupRuleConfig
{
    protected override int GetLevelIndex(LevelData levels) => levels.globalLevelIndex;
}
