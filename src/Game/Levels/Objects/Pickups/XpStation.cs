using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>A tower of XP cubes that are knocked off by damage. The XP adds warriors to the level's time machines.</summary>
public sealed class XpStation : LockableSpawnable
{
    private const int MaxNewLayerCountPerHit = 10;
    private const float MergedScale = 1.5f;

    private readonly XpStationData _settings = XpStationData.Current;
    private readonly Queue<double> _recentThrowTimes = new(capacity: 128);
    private XpTower _tower = null!;
    private float _damageTaken;
    private long _collectedCubeValue; // a late-game crowd collects billions in a second
    private double _mergedThrowAt;

    public XpStation()
    {
        View.Model = Assets.Get<Model>("xp_core");
        Components = [new CapsuleCollider { Radius = 3, Height = 6, Center = new(0, 2.5f, 0) }, View];
        Children =
        [
            new SceneObject { Name = "Clock", Components = [new ModelView { Model = Assets.Get<Model>("xp_clock") }] },
            new CrowdTrigger(new BoxCollider { Size = new(60, 6, 1), Center = new(0, 2, 6) }, _ => OnPassed()),
        ];
    }

    protected override float LockDistance => _settings.EndLayerRadius + 0.6f;

    public override void Init()
    {
        _tower = Add(new XpTower(GameplayRuntimeConfig.CurrentEra.Number));
        View.Tint = _tower.NextColor;
        base.Init();
    }

    protected override void TakeDamage(float damage)
    {
        _damageTaken += damage;
        for (int thrown = 0; _damageTaken >= _tower.OuterLayer.CubeHealth && thrown < MaxNewLayerCountPerHit * _settings.CubeCountPerLayer; thrown++)
        {
            _damageTaken -= _tower.OuterLayer.CubeHealth;
            ThrowCube();
        }

        HitFeedback.Play();
    }

    /// <summary>Cubes over the rate limit are merged and launched as one.</summary>
    protected override void Update()
    {
        if (_collectedCubeValue > 0 && Time.Game >= _mergedThrowAt)
        {
            Throw(WorldPosition + new Vector3(0, 2, 0), _collectedCubeValue, MergedScale);
            _collectedCubeValue = 0;
        }
    }

    /// <summary>Removes the tower once the crowd has passed it.</summary>
    private void OnPassed()
    {
        if (IsHittable())
        {
            Remove();
        }
    }

    private void ThrowCube()
    {
        if (CountThrow() < _settings.ThrowCubesThresholdBeforeLimit)
        {
            Throw(_tower.NextCubePosition, _tower.OuterLayer.CubeValue, 1);
        }
        else
        {
            _mergedThrowAt = _collectedCubeValue == 0 ? Time.Game + _settings.ThrowCubesWait : _mergedThrowAt;
            _collectedCubeValue += _tower.OuterLayer.CubeHealth; // unlike a single cube, which gives its value
        }

        if (_tower.RemoveCube())
        {
            View.Tint = _tower.NextColor; // previewed by the core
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
        if (XpCube.Template.Take(from) is { } cube)
        {
            cube.Init(value, _tower.OuterLayer.Color, scale * LocalScale.X, WorldPosition);
        }
        else
        {
            LevelManager.Instance.CurrentLevel?.TimeMachineManager.HitDelayed(value, XpCube.FlightDuration); // no cube available: grant the XP anyway
        }
    }
}
