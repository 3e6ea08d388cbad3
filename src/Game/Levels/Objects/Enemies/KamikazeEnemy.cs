using System.Numerics;
using Game.Core;

namespace Game.Levels;

/// <summary>Spawns a <see cref="KamikazeWarrior"/>.</summary>
public class KamikazeEnemy : Spawnable<DungeonKamikazeEnemySpawnData>
{
    private KamikazeWarrior? _warrior;

    public override void Init()
    {
        _warrior = Add(new KamikazeWarrior(Data.KamikazeType) { LocalAngles = new Vector3(0, 180, 0) });
        _warrior.Setup(Data.Level, GetEraData(), GetGameMode());
        _warrior.Init(Data.Health);
    }

    public virtual Era GetEraData() => GameplayRuntimeConfig.Instance.CurrentEra;

    public virtual GameMode GetGameMode() => GameMode.MainGame;

    public override void OnLevelCompleted(bool status) => _warrior?.LevelCompleted(status);
}
