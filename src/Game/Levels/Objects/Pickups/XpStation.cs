using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>A tower of XP cubes that are knocked off by damage. The XP adds warriors to the level's time machines.</summary>
public sealed class XpStation : LockableSpawnable
{
    private const int MaxNewLayerCountPerHit = 10;
    private const float MergedScale = 1.5f;
    private const float LeastYield = 0.5f; // of a cube: its XP for each point of damage

    /// <summary>A crowd that shoots off layers faster than this would fill the screen with cubes if each layer could throw as many as the first.</summary>
    private const float MinLayerSeconds = 0.1f;

    /// <summary>For each number of times. A percentage would look hopeless, because the bar fills ever faster.</summary>
    private static readonly string[] _fillNotes = ["", "Fills in time!", "Fills twice!", "Fills 3 times!", "Fills 4 times!"];

    private readonly WorthSign _sign = new("warriors", height: 4, distance: 4.2f, width: 340) { Caption = "+1 every machine" };
    private readonly WorldProgressBar _progressBar = new(length: 3.6f, width: 0.5f, Color.FromHex("#4CB4F5"), tilt: 20) { LocalPosition = new(0, 0.5f, -4.4f) };
    private readonly XpStationData _settings = XpStationData.Current;
    private readonly Queue<double> _recentThrowTimes = new(capacity: 128);
    private XpStationSpawnData _data = new();
    private XpTower _tower = null!;
    private float _damageTaken;
    private long _collectedCubeValue, _thrownValue; // a late crowd shoots off billions in a second
    private int _shownFill = -1, _fills, _initialWarriors;
    private bool _hasEarned; // a warrior for every machine
    private double _mergedThrowAt, _lastLayerTime, _nextSignRefresh;

    public XpStation()
    {
        View.Model = Assets.Get<Model>("xp_core");
        Components = [new CapsuleCollider { Radius = 3, Height = 6, Center = new(0, 2.5f, 0) }, View];
        Children = [new XpStationDisableTrigger(this), _sign, _progressBar];
        _sign.LocalScale *= 1.6f;
    }

    protected override float LockDistance => _settings.EndLayerRadius + 0.6f;

    private static bool IsInRun => GameManager.Instance.IsRunning || LevelManager.Instance.CurrentLevel?.Player is { IsKilled: true };

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _data = (XpStationSpawnData)spawnData;
    }

    public override void Init()
    {
        _tower = Add(new XpTower(GameplayRuntimeConfig.Instance.CurrentEra.Number));
        View.Tint = _tower.NextColor;
        InitMovementAndLock(_data);
    }

    public void DisableTriggerInteract(IPlayer player)
    {
        if (IsHittable())
        {
            Remove();
        }
    }

    protected override void TakeDamage(HitInfo hitInfo)
    {
        _damageTaken += hitInfo.Damage;
        for (int thrown = 0; _damageTaken >= _tower.CubeHealth && thrown < MaxNewLayerCountPerHit * _settings.CubeCountPerLayer; thrown++)
        {
            _damageTaken -= _tower.CubeHealth;
            ThrowCube();
        }

        HitFeedback.Play();
    }

    /// <summary>Cubes over the rate limit are merged and launched as one.</summary>
    protected override void Update()
    {
        if (LevelManager.Instance.CurrentLevel?.TimeMachineManager is { } manager)
        {
            _progressBar.Fill = manager.ExpectedProgress;
            if (manager.AreMachinesFull)
            {
                _sign.ShowMax("Machines full");
                Active = IsInRun; // before a run, upgrades have left the station nothing to give
            }
            else
            {
                ShowProgress(manager);
            }
        }

        if (_collectedCubeValue > 0 && Time.Game >= _mergedThrowAt)
        {
            Throw(WorldPosition + new Vector3(0, 2, 0), _collectedCubeValue, MergedScale);
            _collectedCubeValue = 0;
        }
    }

    /// <summary>Says what another warrior in every machine is worth and, under fire, how full the bar below is that adds one.</summary>
    private void ShowProgress(TimeMachineManager manager)
    {
        bool isFull = manager.ExpectedProgress >= 1;
        _hasEarned |= _thrownValue > 0 && (isFull || manager.WarriorCount > _initialWarriors);
        int percentage = (int)(100 * manager.ExpectedProgress);
        if (Time.Game >= _nextSignRefresh && LevelManager.Instance.CurrentLevel?.Player is { IsKilled: false } player)
        {
            _nextSignRefresh = Time.Game + OfferSign.RefreshInterval;
            _fills = CountFills(manager, player);
            if (_thrownValue == 0)
            {
                _sign.ShowGain(manager.ForeseeGain(player, WorldPosition.Z));
            }
        }

        if (_hasEarned)
        {
            _sign.Note.Text = "Shoot for another!";
        }
        else if (_fills > (_thrownValue > 0 ? 0 : 1))
        {
            _sign.Note.Text = _fillNotes[_fills];
            _shownFill = -1;
        }
        else if (_thrownValue == 0)
        {
            _sign.Note.Text = WorthSign.Shoot; // a percentage would look like what the station is worth
        }
        else if (percentage != _shownFill)
        {
            _shownFill = percentage;
            _sign.Note.Write($"{percentage}% full");
        }
    }

    /// <summary>How many warriors for every machine the crowd will earn if it shoots until it is here.</summary>
    private int CountFills(TimeMachineManager manager, PlayerManager player)
    {
        float radius = _settings.EndLayerRadius * LocalScale.X;
        bool wasHit = _thrownValue > 0;
        if (wasHit && MathF.Abs(WorldPosition.X - player.WorldPosition.X) >= radius)
        {
            return 0;
        }

        float way = WorldPosition.Z - radius - player.WorldPosition.Z;
        float damage = MathF.Min(way, wasHit ? way : TimeMachine.FireWay) * player.GetPlayerShooterController().GetDamagePerMetre();
        return manager.CountGrowth(LeastYield * MathF.Max(0, damage));
    }

    /// <summary>A crowd that has shot off a third of what a warrior in every machine takes gets one in a third of the machines.</summary>
    protected override void Remove()
    {
        if (!_hasEarned && LevelManager.Instance.CurrentLevel is { TimeMachineManager: { ExpectedProgress: < 1 } manager, Player: { } player })
        {
            int grown = manager.GrowNext(_thrownValue / (float)manager.Threshold, player.WorldPosition.Z);
            if (grown > 0)
            {
                RunFloatingTexts.ShowMachinesGrown(player, grown);
            }
            else
            {
                RunFloatingTexts.ShowMachinesUnchanged(player, manager.ExpectedProgress);
            }
        }

        base.Remove();
    }

    private void ThrowCube()
    {
        if (CountThrow() < _settings.ThrowCubesThresholdBeforeLimit)
        {
            Throw(_tower.NextCubePosition, _tower.CubeValue, 1);
        }
        else
        {
            _mergedThrowAt = _collectedCubeValue == 0 ? Time.Game + _settings.ThrowCubesWait : _mergedThrowAt;
            _collectedCubeValue += _tower.CubeHealth;
        }

        if (_tower.RemoveCube())
        {
            View.Tint = _tower.NextColor; // previewed by the core
            if (Time.Game >= _lastLayerTime + MinLayerSeconds)
            {
                _recentThrowTimes.Clear();
            }

            _lastLayerTime = Time.Game;
        }
    }

    /// <returns>The throws in the sliding window, this one included, counted up to the limit.</returns>
    private int CountThrow()
    {
        _recentThrowTimes.Enqueue(Time.Game);
        while (_recentThrowTimes.Count > _settings.ThrowCubesThresholdBeforeLimit
            || (_recentThrowTimes.TryPeek(out double oldest) && Time.Game - oldest >= _settings.ThrowCubesThresholdDuration))
        {
            _recentThrowTimes.Dequeue();
        }

        return _recentThrowTimes.Count;
    }

    private void Throw(Vector3 from, long value, float scale)
    {
        var manager = LevelManager.Instance.CurrentLevel?.TimeMachineManager;
        if (_thrownValue == 0)
        {
            _initialWarriors = manager?.WarriorCount ?? 0;
            _nextSignRefresh = 0;
        }

        _thrownValue += value;
        manager?.Expect(value);
        if (XpCube.Template.Take(from) is { } cube)
        {
            cube.Init(value, _tower.Color, scale * LocalScale.X, WorldPosition);
        }
        else
        {
            manager?.HitDelayed(value, XpCube.FlightDuration); // no cube available: grant the XP anyway
        }
    }
}
