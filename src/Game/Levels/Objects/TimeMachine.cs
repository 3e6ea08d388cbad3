using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>Holds warriors that level up as the machine takes damage. They join the crowd on contact.</summary>
public sealed class TimeMachine : LockableSpawnable, IRivalOffer
{
    public const int MaxCrowdLimit = 5;

    /// <summary>Any warrior who gets so near to the machine's middle takes it: in metres to its sides, before it and behind it.</summary>
    public const float HalfEntrance = 1.3f, EntranceLead = Depth / 2 + SightLead, EntranceEnd = Depth / 2;

    /// <summary>
    /// How far ahead of the first warriors a machine is when they begin to hide it, in metres. Whoever runs at it then believes that he has it,
    /// and steers on.
    /// </summary>
    private const float HiddenLead = 5;

    private const int ModelCount = 5, MaxForeseenLevels = 100;
    private const float Width = 3.4f, Depth = 2;

    /// <summary>How far the outer warriors can be from a machine that they touch, and how far from the crowd's middle it still counts.</summary>
    private const float Grasp = 0.1f, MaxReach = 1.4f; // a crowd in the middle of the road must not reach the machines at both edges

    /// <summary>A machine that is higher or lower still stands on a pedestal or rises from the ground.</summary>
    private const float MaxStep = 0.5f;

    private const float MaxCrowdLength = 8; // behind its middle
    private const float MaxSureDistance = 24; // in metres, at which a crowd has chosen its side of the road

    private static readonly Vector3 _hitEffectOffset = new(0, 1.6f, -0.9f);

    private readonly TimeMachineCrowd _crowd = new();
    private readonly WorldProgressBar _progressBar = new(length: 2.3f, width: 0.26f, Color.FromHex("#5CD06A"), tilt: 50)
    {
        LocalPosition = new(0, 0.45f, -0.95f),
        Fill = 0,
    };
    private readonly SceneObject _hourHand = new() { Name = "Hour hand", LocalPosition = new(0, 2.36f, 0.49f) };
    private readonly TimeMachineSign _sign;
    private TimeMachineSpawnData _data = new();
    private int _timeMachineLevel;
    private int _warriorIndex;
    private float _damageTaken;
    private float _damageToLevelUp = 1;
    private bool _isCollected;

    /// <summary>The crowd has taken another machine whose sign counted the warriors of this one, too, and gets them wherever it runs.</summary>
    private bool _isPromised;

    /// <summary>The crowd has hidden the machine, and gets it unless it turns to the one on the other side.</summary>
    private bool _isHidden;

    private TimeMachine? _rival;

    private Tween _hourHandTween;

    public TimeMachine()
    {
        View.ShadowRadius = 1.6f;
        Components = [new BoxCollider { Size = new(Width, 3, Depth), Center = new(0, 1.5f, 0) }, View];
        _hourHand.Add(new ModelView { Model = Assets.Get<Model>("clock_hand") });
        Children =
        [
            _hourHand,
            _progressBar,
            _sign = new TimeMachineSign(this),
            _crowd,
        ];
    }

    /// <summary>Raised when the number or the level of its warriors changes.</summary>
    public event Action? WarriorsChanged;

    public Era? Era { get; set; }

    public TimeMachineData TimeMachineData { get; set; } = new();

    public IReadOnlyList<Warrior> Crowd => _crowd.Warriors;

    /// <summary>How many warriors will join the crowd: with those whom it has earned at an XP station, though the cubes are still in flight.</summary>
    public int ExpectedCount => Crowd.Count == 0 || LevelManager.Instance.CurrentLevel?.TimeMachineManager is not { } manager
        ? Crowd.Count
        : Math.Max(Crowd.Count, Math.Min(manager.ExpectedWarriorCount, MaxCrowdLimit));

    /// <summary>Whatever the player's warriors have evolved, those inside have too, or a machine would add weaklings late in an era.</summary>
    public int WarriorLevel => 1 + TrainedLevels + EvolvedLevels;

    /// <summary>The levels of <see cref="WarriorLevel"/> that the machine has added.</summary>
    public int TrainedLevels => _warriorIndex;

    /// <summary>Those that the player's warriors have evolved.</summary>
    public int EvolvedLevels { get; private set; }

    /// <summary>How far it moves to the right when the first shot hits it, in metres; 0 once it has.</summary>
    public float Sidestep => _data.spawnableMovementData is { MoveOnHit: true, MoveOnHitPosition.X: var x } ? x : 0;

    /// <summary>Where across the road a crowd meets it that runs on: where it stands, unless it moves from side to side.</summary>
    public float MeetingX { get; private set; }

    /// <summary>True if another machine stands on the other side of the road.</summary>
    public bool HasRival => _rival != null;

    /// <summary>True even before <see cref="Init"/> hangs up the chains, and after they have been shot off.</summary>
    public bool StartsLocked => _data.IsLocked;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _data = (TimeMachineSpawnData)spawnData;
        _warriorIndex = _data.HumanLevel;
        UpdateModel();
    }

    /// <summary>The level determines the machine's model and the number of warriors inside.</summary>
    public void SetTimeMachineLevel(int level)
    {
        if (_isCollected)
        {
            return;
        }

        _timeMachineLevel = level;
        UpdateModel();
        while (Crowd.Count < Math.Min(_timeMachineLevel + 1, MaxCrowdLimit))
        {
            _crowd.AddWarrior(WarriorLevel, TrainedLevels, Era!);
        }

        WarriorsChanged?.Invoke();
    }

    /// <summary>
    /// With the warriors of the machine behind, whom its sign counts. Of a crowd that takes the machines on its way first, so that the number doesn't
    /// shrink when it does.
    /// </summary>
    public float ForeseeGain(PlayerManager player)
    {
        float growth = 1;
        foreach (var other in Parent!.Children)
        {
            if (other is TimeMachine { _isCollected: false } machine && !machine.IsLocked()
                && machine.WorldPosition.Z > player.WorldPosition.Z && machine.WorldPosition.Z < WorldPosition.Z - RivalOffers.MaxDistance)
            {
                growth += machine.GetChance(player) * machine.GetGain(player);
            }
        }

        return (GetGain(player) + (_sign.Twin?.GetGain(player) ?? 0)) / growth;
    }

    /// <summary>By how much its own warriors will make a crowd stronger that runs at it from now on, and so trains them: 0.1 for a tenth.</summary>
    public float GetGain(PlayerManager player, int moreWarriors = 0)
    {
        var shooter = player.GetPlayerShooterController();
        float way = IsLocked() ? 0 : Math.Clamp(WorldPosition.Z - player.WorldPosition.Z - EntranceLead, 0, RivalOffers.FireWay);
        int training = (int)ForeseeTraining(way * shooter.GetDamagePerMetre());
        return shooter.GetRecruitGain(ExpectedCount + moreWarriors, 1 + EvolvedLevels + training, training);
    }

    /// <summary>Call if the sign of another machine counts the warriors of this one, too.</summary>
    public void HideSign() => _sign.Active = false;

    /// <summary>How many levels it will have added to its warriors after more damage, with the part that it will have towards the next one.</summary>
    public float ForeseeTraining(float damage)
    {
        int levels = 0;
        float needed = _damageToLevelUp;
        damage += _damageTaken;
        while (damage >= needed && levels < MaxForeseenLevels)
        {
            damage -= needed;
            levels++;
            needed = TimeMachineData.GetTimeMachineThresholdForWarriorIndex(_warriorIndex + levels);
        }

        return TrainedLevels + levels + MathF.Min(1, damage / needed);
    }

    /// <summary>Adds one warrior to this machine alone.</summary>
    public void Grow()
    {
        SetTimeMachineLevel(_timeMachineLevel + 1);
        ShowGrowth();
    }

    public void ShowGrowth()
    {
        GroundWave.Show(WorldPosition, 5, GroundWave.LevelUp);
        HitFeedback.Play();
    }

    public override void Init()
    {
        int bonus = (int)MathF.Round(StatsCalculator.Instance.GetStatMultiplier(StatType.TimeMachineStartLevel, StatSourceFlag.All));
        if (bonus > 0)
        {
            _warriorIndex += bonus;
            RefreshWarriorLevels();
        }

        _damageToLevelUp = TimeMachineData.GetTimeMachineThresholdForWarriorIndex(_warriorIndex);
        InitMovementAndLock(_data);
        _sign.FindTwin();
        FindRival();
        RefreshEvolution();
        StatsCalculator.OnStatChange += StatChanged;
        PlayerManager.OnPlayerIdleUpgraded += RefreshEvolution;
    }

    public override void OnLevelStarted()
    {
        _sign.Present();
        _sign.RiseOverGate();
    }

    public void Expire()
    {
        if (!_isCollected)
        {
            Remove();
        }
    }

    protected override void TakeDamage(HitInfo hitInfo)
    {
        _damageTaken += hitInfo.Damage;
        if (_damageTaken >= _damageToLevelUp)
        {
            _damageTaken = 0;
            _warriorIndex++;
            _damageToLevelUp = TimeMachineData.GetTimeMachineThresholdForWarriorIndex(_warriorIndex);
            _progressBar.Fill = 0;
            AudioManager.Instance.PlayAudio(AudioTypes.TimeMachineUpgrade);
            GroundWave.Show(WorldPosition, 3.5f, GroundWave.LevelUp);
            RefreshWarriorLevels();
            Raise(TimeMachineOperation.Upgrade, WarriorLevel); // only here: quests must not count a starting bonus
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
        _sign.Twin?._isPromised = true;
        if (ExpectedCount > Crowd.Count)
        {
            SetTimeMachineLevel(ExpectedCount - 1);
        }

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
                player.GetCrowdController().AddWarriorToCrowd(warrior, warrior.GetWarriorType(), warrior.Level);
            }
        }

        RunSounds.Current.WarriorsJoined.Play();
        GroundWave.Show(WorldPosition, 5, GroundWave.Join);
        Raise(TimeMachineOperation.Collect, Crowd.Count);
        _crowd.Warriors.Clear();
        RivalOffers.CloseRivalsOf(this);
        Remove();
    }

    protected override void Remove()
    {
        base.Remove();
        _isCollected = true;
        _progressBar.Active = false;
    }

    protected override void Update()
    {
        if (_isCollected || LevelManager.Instance.CurrentLevel?.Player is not { } player)
        {
            return;
        }

        float distance = WorldPosition.Z - player.WorldPosition.Z;
        MeetingX = Movement.ForeseeMeeting(distance - EntranceLead);
        if (distance is not (> -MaxCrowdLength and < ChosenFrame.Distance))
        {
            return;
        }

        bool isPassed = WorldPosition.Z < player.WorldPosition.Z - Depth / 2;
        bool isOpen = !IsLocked() && MathF.Abs(WorldPosition.Y - player.WorldPosition.Y) < MaxStep;
        bool isInReach = IsInReach(player, WorldPosition.X);
        _isHidden |= isOpen && !isPassed && IsHiddenBy(player);
        _isHidden &= _rival?.IsInReach(player, _rival.WorldPosition.X) != true;
        bool isSure = _isPromised || _isHidden;
        _sign.Mark(isChosen: IsInReach(player, MeetingX) || isSure, isPassed);
        bool isTouched = isInReach && MathF.Abs(WorldPosition.Z - player.WorldPosition.Z) < Depth / 2;
        if (isOpen && (isTouched || IsEntered(player, isSure ? float.PositiveInfinity : HalfEntrance, EntranceEnd)))
        {
            OnPlayerContact(player);
        }
    }

    protected override void OnDestroyed()
    {
        StatsCalculator.OnStatChange -= StatChanged;
        PlayerManager.OnPlayerIdleUpgraded -= RefreshEvolution;
    }

    private static void Raise(TimeMachineOperation operation, int value) => EventBusManager.Instance.GetEventBus<TimeMachineEventContext>()
        .Raise(new TimeMachineEventContext { GameMode = GameMode.MainGame, TimeMachineOperation = operation, Value = value });

    private void FindRival()
    {
        foreach (var other in Parent!.Children)
        {
            if (other is TimeMachine rival && RivalOffers.AreRivals(this, rival))
            {
                (_rival, rival._rival) = (rival, this);
            }
        }
    }

    /// <summary>From 0 to 1, that the crowd takes this machine and not what stands on the other side. From afar, or in the middle, that's open.</summary>
    private float GetChance(PlayerManager player)
    {
        if (RivalOffers.FindRivalOf(this) is not Spawnable rival || rival is StandardGate { IsTrap: true })
        {
            return 1;
        }

        float x = player.WorldPosition.X;
        float lead = MathF.Abs(rival.WorldPosition.X - x) - MathF.Abs(WorldPosition.X - x);
        return lead == 0 || WorldPosition.Z - player.WorldPosition.Z > MaxSureDistance ? 0.5f : lead > 0 ? 1 : 0;
    }

    /// <summary>True while the crowd's edge would touch the machine in passing.</summary>
    /// <param name="x">Of the machine.</param>
    private bool IsInReach(PlayerManager player, float x)
    {
        float reach = MathF.Max(player.GetColliderRadius(), MathF.Min(player.GetCrowdController().GetHalfWidth() + Grasp, MaxReach));
        return !_isCollected && !IsLocked() && MathF.Abs(x - player.WorldPosition.X) < Width / 2 + reach;
    }

    /// <summary>True while the crowd runs at the machine and stands before it in the player's eyes.</summary>
    private bool IsHiddenBy(PlayerManager player)
    {
        var offset = Vector3.Abs(WorldPosition - player.WorldPosition);
        return offset.X < Width / 2 && offset.Z < player.GetCrowdController().GetFront() + HiddenLead;
    }

    private void StatChanged(StatChangeParams change)
    {
        if (!_isCollected && change.StatType == StatType.TimeMachineStartLevel)
        {
            _warriorIndex += (int)MathF.Round(change.Value);
            RefreshWarriorLevels();
        }
        else if (change.StatType == StatType.WarriorUpgrade)
        {
            RefreshEvolution();
        }
    }

    private void RefreshEvolution()
    {
        int levels = (int)MathF.Round(StatsCalculator.Instance.GetStat(StatType.WarriorUpgrade, StatSourceFlag.CrowdOnly)) - 1;
        if (levels != EvolvedLevels)
        {
            EvolvedLevels = levels;
            RefreshWarriorLevels();
        }
    }

    private void RefreshWarriorLevels()
    {
        if (!_isCollected)
        {
            _crowd.SetLevel(WarriorLevel, TrainedLevels);
            WarriorsChanged?.Invoke();
        }
    }

    private void UpdateModel() => View.Model = Assets.Get<Model>($"time_machine_{Math.Min(_timeMachineLevel, ModelCount - 1) + 1}");
}
