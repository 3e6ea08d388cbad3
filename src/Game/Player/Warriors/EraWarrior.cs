using Game.Core;
using Game.Levels;

namespace Game.Player;

/// <summary>A warrior whose model and weapon depend on its era and level.</summary>
public abstract class EraWarrior : WarriorBase
{
    private GameMode _currentGameMode;

    public int Level { get; private set; }

    protected Era Era { get; private set; } = null!;

    /// <summary>The warrior table to use: the crowd's by default, overridden for enemies.</summary>
    protected virtual WarriorTypeData WarriorTypes => Era.WarriorTypeData;

    public void Setup(int level, Era era, GameMode gameMode)
    {
        (Era, _currentGameMode) = (era, gameMode);
        SetLevel(level);
    }

    public WarriorType GetWarriorType() => WarriorTypes.GetWarriorType(Level - 1);

    public void SetLevel(int level)
    {
        Level = level;
        var type = GetWarriorType();
        WarriorVisualsController.SetModel(type.Model);
        WarriorVisualsController.SetSkin(type.Skin);
        WarriorVisualsController.SetWeaponDefinition(type.WeaponDefinition, shouldPlayParticle: false);
    }

    /// <summary>Announces an enemy's death.</summary>
    protected void ReportKill(HitInfo hitInfo) =>
        EventBusManager.Raise(new KillEventContext(_currentGameMode, hitInfo.Source, this));
}
