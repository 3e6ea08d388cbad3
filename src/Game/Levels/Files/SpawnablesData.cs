using Engine;
using Game.Modes;

namespace Game.Levels;

/// <summary>Creates road objects from the keys used in level files.</summary>
public static class SpawnablesData
{
    private static readonly Dictionary<string, Func<Spawnable>> _spawnables = new()
    {
        [nameof(BattleBoss)] = static () => new BattleBoss(),
        [nameof(BattleCrowdCountGate)] = static () => new BattleCrowdCountGate(),
        [nameof(BattleEnemy)] = static () => new BattleEnemy(),
        [nameof(BattleUpgradeGate)] = static () => new BattleUpgradeGate(),
        [nameof(BattleWarriorGate)] = static () => new BattleWarriorGate(),
        [nameof(BattleWeaponGate)] = static () => new BattleWeaponGate(),
        [nameof(CashStack)] = static () => new CashStack(),
        [nameof(CoinStack)] = static () => new CoinStack(),
        [nameof(CollectCrowdGate)] = static () => new CollectCrowdGate(),
        [nameof(Conveyor)] = static () => new Conveyor(),
        [nameof(DiamondOre)] = static () => new DiamondOre(),
        [nameof(DoubleShotGate)] = static () => new DoubleShotGate(),
        [nameof(Enemy)] = static () => new Enemy(),
        [nameof(FrozenKey)] = static () => new FrozenKey(),
        [nameof(HexOnWay)] = static () => new HexOnWay(),
        [nameof(KamikazeEnemy)] = static () => new KamikazeEnemy(),
        [nameof(LevelEndEnemy)] = static () => new LevelEndEnemy(),
        [nameof(LockedGate)] = static () => new LockedGate(),
        [nameof(Obstacle)] = static () => new Obstacle(),
        [nameof(SidestepEnemy)] = static () => new SidestepEnemy(),
        [nameof(StandardGate)] = static () => new StandardGate(),
        [nameof(StandingEnemy)] = static () => new StandingEnemy(),
        [nameof(TimeMachine)] = static () => new TimeMachine(),
        [nameof(Wall)] = static () => new Wall(),
        [nameof(XpStation)] = static () => new XpStation(),

        [nameof(DungeonEnemy)] = static () => new DungeonEnemy(),
        [nameof(DungeonKamikazeEnemy)] = static () => new DungeonKamikazeEnemy(),
        [nameof(DungeonSidestepEnemy)] = static () => new DungeonSidestepEnemy(),
        [nameof(DungeonStandingEnemy)] = static () => new DungeonStandingEnemy(),
        [nameof(ExplosiveBarrel)] = static () => new ExplosiveBarrel(),
        [nameof(HammerObstacle)] = static () => new HammerObstacle(),
        [nameof(Minefield)] = static () => new Minefield(),
        [nameof(RollerObstacle)] = static () => new RollerObstacle(),
        [nameof(SpikeObstacle)] = static () => new SpikeObstacle(),
        [nameof(TimeMachineGate)] = static () => new TimeMachineGate(),
    };

    public static IReadOnlyCollection<string> Keys => _spawnables.Keys;

    public static Spawnable CreateSpawnableObject(string key)
    {
        if (!_spawnables.TryGetValue(key, out var factory))
        {
            Log.Write($"{key} is not found");
            throw new KeyNotFoundException($"There is no road object '{key}'.");
        }

        return factory();
    }

    /// <summary>Creates a level's road objects. An invalid record is logged and skipped, so the level stays playable.</summary>
    public static void Spawn(SceneObject parent, List<SpawnData> records)
    {
        foreach (var record in records)
        {
            Spawnable? spawnable = null;
            try
            {
                spawnable = parent.Add(CreateSpawnableObject(record.key));
                spawnable.Setup(record);
            }
            catch (Exception exception) when (exception is KeyNotFoundException or InvalidCastException or InvalidDataException)
            {
                Log.Write($"{record.key} at {record.position} was skipped: {exception.Message}");
                spawnable?.DestroyNow();
            }
        }
    }
}
