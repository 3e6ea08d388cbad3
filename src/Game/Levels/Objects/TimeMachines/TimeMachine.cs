using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>Holds warriors that level up as the machine takes damage. They join the crowd on contact.</summary>
public sealed class TimeMachine : LockableSpawnable
{
    private const int MaxCrowdLimit = 5;

    private static readonly Vector3 _hitEffectOffset = new(0, 1.6f, -0.9f);

    private readonly TimeMachineCrowd _crowd = new();
    private readonly WorldProgressBar _progressBar = new(length: 2.3f, width: 0.26f, Color.FromHex("#5CD06A"), tilt: 50)
    {
        LocalPosition = new(0, 0.45f, -0.95f),
        Fill = 0,
    };
    private readonly SceneObject _hourHand = new() { Name = "Hour hand", LocalPosition = new(0, 2.36f, 0.49f) };
    private readonly Label _levelText;
    private float _damageTaken;
    private float _damageToLevelUp;
    private Tween _hourHandTween;

    public TimeMachine()
    {
        View.Model = Assets.Get<Model>("time_machine_1");
        View.ShadowRadius = 1.6f;
        Components = [new BoxCollider { Size = new(3, 3, 2), Center = new(0, 1.5f, 0) }, View];
        _hourHand.Add(new ModelView { Model = Assets.Get<Model>("clock_hand") });
        Children = [_hourHand, _progressBar, WorldLabel.Create(out _levelText, new(0, 4.1f, -0.3f), 92, tilt: 38), _crowd];
    }

    public IReadOnlyList<Warrior> Crowd => _crowd.Warriors;

    public int WarriorLevel { get; private set; }

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        WarriorLevel = ((TimeMachineSpawnData)spawnData).HumanLevel + 1;
    }

    public void SetTimeMachineLevel(int extraWarriors)
    {
        if (!IsHittable())
        {
            return;
        }

        int warriors = Math.Min(1 + extraWarriors, MaxCrowdLimit);
        View.Model = Assets.Get<Model>($"time_machine_{warriors}");
        while (Crowd.Count < warriors)
        {
            _crowd.AddWarrior(WarriorLevel);
        }

        ShowLevel();
    }

    public override void Init()
    {
        int bonus = (int)MathF.Round(StatsCalculator.Instance.GetStatMultiplier(StatType.TimeMachineStartLevel, StatSourceFlag.All));
        if (bonus > 0)
        {
            WarriorLevel += bonus;
            RefreshWarriorLevels();
        }

        StartCharging();
        base.Init();
        StatsCalculator.OnStatChange += StatChanged;
    }

    protected override void TakeDamage(float damage)
    {
        _damageTaken += damage;
        if (_damageTaken >= _damageToLevelUp)
        {
            WarriorLevel++;
            StartCharging();
            RefreshWarriorLevels();
        }

        _progressBar.FillTo(_damageTaken / _damageToLevelUp);
        _hourHandTween.Kill();
        _hourHandTween = _hourHand.RotateBy(new Vector3(0, 0, -Rng.Shared.Range(250, 400)), 0.2f);
        if (HitFeedback.Play())
        {
            RunEffects.Current.TimeMachineHit.Take(WorldPosition + _hitEffectOffset);
        }
    }

    protected override void OnPlayerContact(IPlayer player)
    {
        GameManager.Instance.TryGetCollectCrowdGate(WorldPosition, out var gate);
        foreach (var warrior in _crowd.Warriors)
        {
            warrior.ScaleUp(0.1f, 0.4f);
            if (gate != null)
            {
                gate.AddWarriorToCrowd(warrior);
            }
            else
            {
                player.GetCrowdController().AddWarriorToCrowd(warrior, warrior.GetWarriorType());
            }
        }

        RunSounds.Current.WarriorsJoined.Play();
        Raise(TimeMachineOperation.Collect, Crowd.Count);
        _crowd.Warriors.Clear();
        Remove();
    }

    protected override void Remove()
    {
        base.Remove();
        _progressBar.Active = false;
    }

    protected override void OnDestroyed() => StatsCalculator.OnStatChange -= StatChanged;

    private static void Raise(TimeMachineOperation operation, int value) =>
        EventBusManager.Raise(new TimeMachineEventContext { GameMode = GameMode.MainGame, TimeMachineOperation = operation, Value = value });

    private void StatChanged(StatChangeParams change)
    {
        if (IsHittable() && change.StatType == StatType.TimeMachineStartLevel)
        {
            WarriorLevel += (int)MathF.Round(change.Value);
            RefreshWarriorLevels();
        }
    }

    private void StartCharging()
    {
        _damageTaken = 0;
        _damageToLevelUp = LevelManager.Instance.CurrentLevel!.TimeMachineManager.Thresholds.GetTimeMachineThresholdForWarriorIndex(WarriorLevel - 1);
        _progressBar.Fill = 0;
        AudioManager.Instance.PlayAudio(AudioTypes.TimeMachineUpgrade);
    }

    private void RefreshWarriorLevels()
    {
        _crowd.SetLevel(WarriorLevel);
        ShowLevel();
        Raise(TimeMachineOperation.Upgrade, WarriorLevel);
    }

    private void ShowLevel() => _levelText.Write($"Level {WarriorLevel}");
}
