using Game.Data;

namespace Game.Ui;

/// <summary>Counts levels across all eras.</summary>
public class GlobalLevelBasedPopupRuleConfig : LevelBasedPopupRuleConfig
{
    protected override int GetLevelIndex(LevelData levels) => levels.globalLevelIndex;
}
