using System.Globalization;
using System.Numerics;
using Engine;
using Game.Data;
using Game.Levels;

namespace Game.Tools;

/// <summary>One run of the automatic player: steers towards the most valuable object ahead and records the result.</summary>
internal sealed class AutoRun
{
    private const float LookAheadDistance = 26;
    private const float FingerSpeed = 45; // canvas units per frame
    private const float UnitsPerMetre = 66;

    private readonly List<Spawnable> _objects = [];
    private readonly Level _level = LevelManager.Instance.CurrentLevel!;
    private readonly string _progressText;
    private readonly float _coinsBefore = CurrencyManager.Instance.GetCurrencyAmount(CurrencyType.Coin);
    private readonly double _startTime = Time.Game;
    private readonly LevelEndController _levelEnd = GameplayRuntimeConfig.Instance.CurrentEra.EraDifficulty.LevelEndController;
    private float _fingerX = 540;
    private bool _isDown;
    private int _peakWarriors;
    private float _peakDamage;
    private string _result = "";

    public AutoRun()
    {
        var progress = DataManager.Instance.GetSaveableData<LevelData>();
        _progressText = $"timeline={progress.timelineIndex + 1} era={progress.eraIndex + 1} level={progress.displayLevelIndex}";
        _level.FindAllInTree(_objects);
    }

    public void Steer()
    {
        var player = _level.Player;
        var crowd = player.GetCrowdController();
        _peakWarriors = Math.Max(_peakWarriors, crowd.GetAliveWarriorCount());
        _peakDamage = MathF.Max(_peakDamage, crowd.CrowdStatsController.GetTotalDamage());
        float offset = FindTarget(player.WorldPosition) - player.WorldPosition.X;
        var host = Host.Current;
        if (!_isDown || MathF.Abs(_fingerX - 540) > 480)
        {
            if (_isDown)
            {
                host.Release();
            }

            _fingerX = 540;
            host.Press(new Vector2(_fingerX, 700));
            _isDown = true;
            return;
        }

        _fingerX += Math.Clamp(offset * UnitsPerMetre, -FingerSpeed, FingerSpeed);
        host.Move(new Vector2(_fingerX, 700));
    }

    public void Finish()
    {
        if (_isDown)
        {
            Host.Current.Release();
        }

        string layers = _levelEnd is HexagonLevelEndController wall
            ? $"layers={wall.Layers.Count(layer => layer.IsAnyHexagonsKilled)}/{wall.Layers.Count} "
            : "";
        _result = string.Create(
            CultureInfo.InvariantCulture,
            $"{_progressText} section={_level.Player.SectionType} seconds={Time.Game - _startTime:0.0} " +
            $"coins={CurrencyManager.Instance.GetCurrencyAmount(CurrencyType.Coin) - _coinsBefore:0} {layers}" +
            $"warriors={_peakWarriors} left={_level.Player.GetCrowdController().GetAliveWarriorCount()} damage={_peakDamage:0.0} " +
            $"rate={_level.Player.GetPlayerShooterController().FireRate:0.00}");
    }

    public override string ToString() => _result;

    private float FindTarget(Vector3 position)
    {
        Spawnable? best = null;
        float bestScore = 0;
        foreach (var spawnable in _objects)
        {
            float distance = spawnable.IsAlive() && spawnable.ActiveInScene ? spawnable.WorldPosition.Z - position.Z : -1;
            if (distance is < 0 or > LookAheadDistance)
            {
                continue;
            }

            float score = ValueOf(spawnable) / (5 + distance);
            if (score > bestScore)
            {
                (best, bestScore) = (spawnable, score);
            }
        }

        return best?.WorldPosition.X ?? 0;
    }

    private static float ValueOf(Spawnable spawnable) => spawnable switch
    {
        TimeMachine => 10,
        BaseGate gate => gate.Value > 0 ? 6 : 0,
        CoinStack or CollectCrowdGate or DoubleShotGate => 4,
        Enemy or DiamondOre => 3, // aiming at these destroys them before the crowd arrives
        _ => 0,
    };
}
