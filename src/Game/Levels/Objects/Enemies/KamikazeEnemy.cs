using System.Numerics;
using Game.Core;

namespace Game.Levels;

/// <summary>Spawns a <see cref="KamikazeWarrior"/>.</summary>
public class KamikazeEnemy : Spawnable
{
    private DungeonKamikazeEnemySpawnData _data = new();
    private KamikazeWarrior? _warrior;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _data = (DungeonKamikazeEnemySpawnData)spawnData;
    }

    public override void Init()
    {
        _warrior = Add(new KamikazeWarrior(_data.KamikazeType) { LocalAngles = new Vector3(0, 180, 0) });
        _warrior.Setup(_data.Level, GetEraData(), GetGameMode());
        _warrior.Init(_data.Health);
    }

    public virtual Era GetEraData() => GameplayRuntimeConfig.Instance.CurrentEra;

    public virtual GameMode GetGameMode() => GameMode.MainGame;

    public override void OnLevelCompleted(bool status) => _warrior?.LevelCompleted(status);
}
