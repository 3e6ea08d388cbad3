using System.Numerics;
using Engine;
using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// A tower of XP cubes that are knocked off by damage. The XP adds warriors to the level's time machines.
/// Inner layers replace the outer one as it empties, so the tower never runs out.
/// </summary>
public sealed class XpStation : LockableSpawnable
{
    private const int MaxNewLayerCountPerHit = 10;
    private const float PopDuration = 0.3f;
    private const float MergedScale = 1.5f;

    /// <summary>A crowd that shoots off layers faster than this would fill the screen with cubes if each layer could throw as many as the first.</summary>
    private const float MinLayerSeconds = 0.1f;

    private readonly WorthSign _sign = new("warriors", height: 4, distance: 4.2f) { Caption = "Every machine" };
    private readonly WorldProgressBar _progressBar = new(length: 3.6f, width: 0.5f, Color.FromHex("#4CB4F5"), tilt: 20) { LocalPosition = new(0, 0.5f, -4.4f) };
    private readonly XpStationData _settings = XpStationData.Current;
    private readonly List<List<SceneObject>> _layers = [];
    private readonly List<int> _layerValues = [];
    private readonly Queue<double> _recentThrowTimes = new(capacity: 128);
    private XpStationSpawnData _data = new();
    private int _layerIndex;
    private int _layerIndexOffset;
    private int _cubeHealth = 1;
    private float _damageTaken;
    private int _thrownCubeCount;
    private int _collectedCubeValue;
    private int _thrownValue, _shownFill = -1, _earnedWarriors, _initialWarriors;
    private double _mergedThrowAt, _lastLayerTime;
    private float _layerShift = 1;

    public XpStation()
    {
        View.Model = Assets.Get<Model>("xp_core");
        Components = [new CapsuleCollider { Radius = 3, Height = 6, Center = new(0, 2.5f, 0) }, View];
        Children = [new XpStationDisableTrigger(this), _sign, _progressBar];
        _sign.Show(1);
        _sign.LocalScale *= 1.6f;
    }

    protected override float LockDistance => _settings.EndLayerRadius + 0.6f;

    private static bool IsInRun => GameManager.Instance.IsRunning || LevelManager.Instance.CurrentLevel?.Player is { IsKilled: true };

    private int CubesPerRow => _settings.CubeCountPerLayer / _settings.LayerRowCount;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _data = (XpStationSpawnData)spawnData;
        _layerIndexOffset = Math.Min(GameplayRuntimeConfig.Instance.CurrentEra.Number - 1, _settings.Layers.Count - 2);
    }

    public override void Init()
    {
        for (int layer = 0; layer < _settings.VisibleLayerCount; layer++)
        {
            _layerValues.Add(_settings.Layers.GetItemInRange(_layerIndex++ + _layerIndexOffset).Value);
            _layers.Add(BuildLayer(layer));
        }

        // The initial cube health ignores the era offset; only later layers scale with the era.
        _cubeHealth = _settings.Layers.GetItemInRange(_layerIndex - 2).Value;
        UpdateCoreColor();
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
        for (int thrown = 0; _damageTaken >= _cubeHealth && thrown < MaxNewLayerCountPerHit * _settings.CubeCountPerLayer; thrown++)
        {
            _damageTaken -= _cubeHealth;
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

        if (_layerShift < 1)
        {
            _layerShift = MathF.Min(1, _layerShift + Time.Delta / PopDuration);
            PlaceLayers(Ease.OutBack.Overshoot(3).Evaluate(_layerShift));
        }
    }

    /// <summary>Under fire, says how full the bar below is that adds a warrior to every machine, and what has been earned.</summary>
    private void ShowProgress(TimeMachineManager manager)
    {
        bool isFull = manager.ExpectedProgress >= 1;
        _earnedWarriors = _thrownValue > 0 ? Math.Max(_earnedWarriors, manager.WarriorCount - _initialWarriors + (isFull ? 1 : 0)) : 0;
        int percentage = (int)(100 * manager.ExpectedProgress);
        if (_earnedWarriors > 0)
        {
            _sign.Note.Text = "Earned!";
            _sign.Show(_earnedWarriors);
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

    /// <summary>A crowd that has shot off a third of what a warrior in every machine takes gets one in a third of the machines.</summary>
    protected override void Remove()
    {
        if (_earnedWarriors == 0 && LevelManager.Instance.CurrentLevel is { TimeMachineManager: { ExpectedProgress: < 1 } manager, Player: { } player })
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

    /// <param name="shift">0 puts every layer at the radius of the next inner one, 1 at its own.</param>
    private void PlaceLayers(float shift)
    {
        for (int layer = 0; layer < _layers.Count; layer++)
        {
            float radius = MathF.Max(0.1f, _settings.EndLayerRadius - _settings.InnerLayerOffset * (layer + 1 - shift));
            foreach (var cube in _layers[layer])
            {
                var position = cube.LocalPosition;
                cube.LocalPosition = (Vector3.Normalize(position with { Y = 0 }) * radius) with { Y = position.Y };
            }
        }
    }

    /// <summary>Creates only the visible cubes: the top row, and the front half of the outer layers.</summary>
    private List<SceneObject> BuildLayer(int layer)
    {
        var cubes = new List<SceneObject>();
        float radius = _settings.EndLayerRadius - _settings.InnerLayerOffset * layer;
        for (int row = _settings.LayerRowCount - 1; row >= 0; row--)
        {
            for (int i = CubesPerRow - 1; i >= 0; i--)
            {
                if (row < _settings.LayerRowCount - 1 && (layer > 1 || i <= CubesPerRow / 2))
                {
                    continue;
                }

                var (sin, cos) = MathF.SinCos(MathF.Tau * i / CubesPerRow);
                cubes.Add(Add(new SceneObject
                {
                    Name = "Cube",
                    LocalPosition = new Vector3(radius * cos, _settings.LayerRowHeight * row, radius * sin),
                    LocalAngles = new Vector3(Rng.Shared.Range(-10, 10), -360f * i / CubesPerRow, Rng.Shared.Range(-10, 10)),
                    Components = [new ModelView { Model = Assets.Get<Model>("xp_cube"), Tint = GetLayerColor(layer) }],
                }));
            }
        }

        return cubes;
    }

    private Color GetLayerColor(int layer) =>
        _settings.Layers[(_layerIndex + _layerIndexOffset - _layerValues.Count + layer) % _settings.Layers.Count].Color;

    private void ThrowCube()
    {
        // Only visible cubes have objects, so map the count proportionally onto them.
        var outer = _layers[0];
        int visibleIndex = _thrownCubeCount * outer.Count / _settings.CubeCountPerLayer;
        var cube = outer[visibleIndex];
        if (CountThrow() < _settings.ThrowCubesThresholdBeforeLimit)
        {
            Throw(cube.WorldPosition, _layerValues[0], 1);
        }
        else
        {
            _mergedThrowAt = _collectedCubeValue == 0 ? Time.Game + _settings.ThrowCubesWait : _mergedThrowAt;
            _collectedCubeValue += _cubeHealth;
        }

        cube.Active = false;
        if (++_thrownCubeCount >= _settings.CubeCountPerLayer)
        {
            AddLayer();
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

    /// <summary>The core previews the colour of the layer that appears next.</summary>
    private void UpdateCoreColor() => View.Tint = GetLayerColor(_layers.Count);

    private void Throw(Vector3 from, int value, float scale)
    {
        var manager = LevelManager.Instance.CurrentLevel?.TimeMachineManager;
        if (_thrownValue == 0)
        {
            _initialWarriors = manager?.WarriorCount ?? 0;
        }

        _thrownValue += value;
        manager?.Expect(value);
        if (XpCube.Template.Take(from) is { } cube)
        {
            cube.Init(value, GetLayerColor(0), scale * LocalScale.X, WorldPosition);
        }
        else
        {
            manager?.HitDelayed(value, XpCube.FlightDuration); // no cube available: grant the XP anyway
        }
    }

    /// <summary>Shifts the layers outwards and adds a new innermost layer.</summary>
    private void AddLayer()
    {
        _thrownCubeCount = 0;
        _layerShift = 0;
        if (Time.Game >= _lastLayerTime + MinLayerSeconds)
        {
            _recentThrowTimes.Clear();
        }

        _lastLayerTime = Time.Game;
        _layerValues.RemoveAt(0);
        _layerValues.Add(_cubeHealth);
        _layerIndex++;
        _cubeHealth = _settings.Layers.GetItemInRange(_layerIndex + _layerIndexOffset - 2).Value;
        UpdateCoreColor();
        for (int layer = 0; layer < _layers.Count; layer++)
        {
            foreach (var cube in _layers[layer])
            {
                cube.Active = true;
                cube.Get<ModelView>().Tint = GetLayerColor(layer);
            }
        }
    }
}
