using Engine;
using Game.Data;

namespace Game.Modes;

/// <summary>The settings that all battles share.</summary>
public sealed class BattleConfig
{
    /// <summary>Metres per second at which everything on the road approaches the crowd.</summary>
    public float MovementSpeed = 10;
    public float SideStepAnimationSensitivity = 0.5f;

    /// <summary>Enemies turn towards the crowd from this many metres away.</summary>
    public float PlayerDetectionRange = 25;
    public float BarrelWarriorScale = 1.5f;

    /// <summary>The camera stops following this many metres inside the player's bounds.</summary>
    public float CameraBoundOffset = 1;

    public BattleCameraData MenuView = new();
    public BattleCameraData BattleView = new();
    public BattleCameraData WinView = new();
    public BattleCameraData LoseView = new();
    public BossData BossData = new();

    public static BattleConfig Current => Tables.Get<BattleConfig>("modes/battle");
}
