using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>A platform of warriors that join the crowd. One gate in front of it adds warriors, the other raises their level.</summary>
public sealed class TimeMachineGate : Spawnable<TimeMachineGateSpawnData>, IInteractable
{
    private const float GateX = 1.12f, GateZ = -2.6f, FloorY = 0.3f;

    private static readonly Color[] _platformColors = Array.ConvertAll(["#C4CCE0", "#6CE070", "#50B8FF", "#C07CFF", "#FF9A3C", "#FFD83A"], static hex => Color.FromHex(hex));

    /// <summary>For one warrior, two, and so on.</summary>
    private static readonly Vector3[][] _places =
    [
        [new(0, FloorY, 0.3f)],
        [new(-0.8f, FloorY, 0.3f), new(0.8f, FloorY, 0.3f)],
        [new(-1.3f, FloorY, 0.3f), new(1.3f, FloorY, 0.3f), new(0, FloorY, 0.3f)],
        [new(-1.4f, FloorY, 0.8f), new(1.4f, FloorY, 0.8f), new(-0.55f, FloorY, -0.2f), new(0.55f, FloorY, -0.2f)],
        [new(-1.4f, FloorY, 0.8f), new(1.4f, FloorY, 0.8f), new(-0.75f, FloorY, -0.3f), new(0.75f, FloorY, -0.3f), new(0, FloorY, 0.8f)],
    ];

    private readonly BoxCollider _collider = new() { Size = new(4.4f, 3, 3), Center = new(0, 1.5f, 0) };
    private readonly ModelView _platform = new() { Model = Assets.Get<Model>("dungeon_platform") };
    private readonly List<Warrior> _crowd = new(capacity: 5);

    /// <summary>Hidden warriors for the free places, built with the level rather than in mid-run.</summary>
    private readonly Stack<Warrior> _spares = [];

    private readonly Dungeon _dungeon = DungeonLevelManager.Instance.Dungeon;
    private int _maxWarriorCount;

    public TimeMachineGate()
    {
        CountGate = new StaminaGate("stat_crowd", Color.FromHex("#38A4FF"), IncreaseWarriors) { LocalPosition = new(-GateX, 0, GateZ) };
        EvolveGate = new StaminaGate("stat_level", Color.FromHex("#FFA21E"), EvolveWarriors) { LocalPosition = new(GateX, 0, GateZ) };
        Layer = Layers.Trigger;
        Components = [_collider, _platform];
        Children = [CountGate, EvolveGate];
    }

    public StaminaGate CountGate { get; }

    public StaminaGate EvolveGate { get; }

    /// <summary>The warriors still waiting on the platform.</summary>
    public IReadOnlyList<Warrior> Warriors => _crowd;

    private TimeMachineData Thresholds => _dungeon.TimeMachineData;

    public override void Init()
    {
        _maxWarriorCount = Math.Min(_places.Length, Thresholds.TimeMachineMaxWarriorCount);
        for (int i = 0; i < Math.Max(Data.WarriorCount + 1, _maxWarriorCount); i++)
        {
            var spare = Add(new Warrior { LocalAngles = new Vector3(0, 180, 0) });
            spare.Setup(Data.WarriorLevel, _dungeon.Era, GameMode.Dungeon);
            spare.Active = false;
            _spares.Push(spare);
        }

        for (int i = 0; i < Data.WarriorCount; i++)
        {
            SpawnWarrior();
        }

        RefreshCount();
        RefreshLevel();
    }

    public override void OnLevelCompleted(bool status) => DisableGates();

    public void Interact(IPlayer player)
    {
        _collider.Active = false;
        DisableGates();
        var type = _dungeon.Era.WarriorTypeData.GetWarriorType(Data.WarriorLevel);
        foreach (var warrior in _crowd)
        {
            player.GetCrowdController().AddWarriorToCrowd(warrior, type);
            warrior.ScaleUp(0.1f, 0.4f);
        }

        RunSounds.Current.WarriorsJoined.Play();
        _crowd.Clear();
        this.PlayInteractAnimation(0.3f);
    }

    private void DisableGates()
    {
        CountGate.DisableGate();
        EvolveGate.DisableGate();
    }

    private void IncreaseWarriors()
    {
        Data.WarriorCount++;
        SpawnWarrior().PopUp(0.3f);
        RefreshCount();
        if (Data.WarriorCount >= _maxWarriorCount)
        {
            CountGate.SetMaxMode();
        }

        RunEffects.Current.Upgrade.Take(WorldPosition + new Vector3(0, 0.6f, 0))?.Tint = _platform.Tint;
        GroundWave.Show(WorldPosition, 4, _platform.Tint);
    }

    private void EvolveWarriors()
    {
        Data.WarriorLevel++;
        foreach (var warrior in _crowd)
        {
            warrior.SetLevel(Data.WarriorLevel);
            warrior.Rotate360();
            RunEffects.Current.LevelUp.Take(warrior.WorldPosition);
        }

        RefreshLevel();
        if (Data.WarriorLevel >= Thresholds.TimeMachineMaxEvolveLevel)
        {
            EvolveGate.SetMaxMode();
        }
    }

    private void RefreshCount()
    {
        CountGate.Init(MathF.Round(Data.HealthMultiplier * Thresholds.GetTimeMachineThresholdForWarriorCount(Data.WarriorCount)), Data.WarriorCount);
        _platform.Tint = _platformColors.GetItemInRange(Data.WarriorCount);
    }

    private void RefreshLevel() =>
        EvolveGate.Init(MathF.Round(Data.HealthMultiplier * Thresholds.GetTimeMachineThresholdForWarriorIndex(Data.WarriorLevel)), Data.WarriorLevel);

    private Warrior SpawnWarrior()
    {
        var warrior = _spares.Pop();
        warrior.Active = true;
        warrior.SetLevel(Data.WarriorLevel);
        warrior.WarriorAnimationController.StartIdleAnimation();
        _crowd.Add(warrior);
        var positions = _places[Math.Min(_crowd.Count, _places.Length) - 1];
        for (int i = 0; i < Math.Min(_crowd.Count, positions.Length); i++)
        {
            _crowd[i].MoveToLocalPositionInstantly(positions[i]);
        }

        return warrior;
    }
}
