/*
 * Steers the crowd through one level and sums the run up in a line of text. AutoPlayer creates it
 * before the level is started, calls Steer once a frame while the game runs, then Finish, and
 * reports ToString. The constructor notes the starting values and collects the level's objects;
 * Steer picks a target among them through FindTarget and drags the finger towards it.
 */
using System.Globalization;
using System.Numerics;
using Engine;

namespace Game;

/// <summary>One run of the automatic player: he looks ahead, steers with his finger and remembers what came out.</summary>
internal sealed class AutoRun
{
    private const float LooksAhead = 26;
    /// <summary>
    /// At 66 units per metre, a target more than about 0.68 metres to the side already calls for
    /// the full speed.
    /// </summary>
    private const float FingerSpeed = 45; // canvas units a frame: a quick thumb
    private const float UnitsPerMetre = 66;

    /// <summary>
    /// Collected once in the constructor; what joins the level later is not seen.
    /// </summary>
    private readonly List<Spawnable> _objects = [];
    private readonly Level _level = LevelManager.Instance.CurrentLevel!;
    private readonly string _where;
    /// <summary>
    /// Taken when the run is created, after the upgrades are bought, so that their cost doesn't
    /// count against the coins earned.
    /// </summary>
    private readonly float _coinsBefore = CurrencyManager.Instance.GetCurrencyAmount(CurrencyType.Coin);
    private readonly double _start = Time.Game;
    private readonly LevelEndController _levelEnd = GameplayRuntimeConfig.Instance.CurrentEra.EraDifficulty.LevelEndController;
    private float _finger = 540;
    private bool _isDown;
    private int _mostWarriors;
    private float _mostDamage;
    private string _result = "";

    public AutoRun()
    {
        var progress = DataManager.Instance.GetSaveableData<LevelData>();
        // Timeline and era count from 0 and are shown from 1; the display level is shown as it is.
        // The text is made now, as progress may have moved on by the end.
        _where = $"timeline={progress.timelineIndex + 1} era={progress.eraIndex + 1} level={progress.displayLevelIndex}";
        _level.FindAllBelow(_objects);
    }

    public void Steer()
    {
        var player = _level.Player;
        var crowd = player.GetCrowdController();
        _mostWarriors = Math.Max(_mostWarriors, crowd.GetAliveWarriorCount());
        _mostDamage = MathF.Max(_mostDamage, crowd.CrowdStatsController.GetTotalDamage());
        float way = FindTarget(player.WorldPosition) - player.WorldPosition.X;
        var host = Host.Current;
        // The finger goes down in the middle, at 540, and may stray 480 units to either side.
        // Beyond 60 or 1020 it is lifted and put down in the middle again, which gives it room to
        // drag on; that frame makes no move.
        if (!_isDown || MathF.Abs(_finger - 540) > 480)
        {
            if (_isDown)
            {
                host.Release();
            }

            _finger = 540;
            host.Press(new Vector2(_finger, 700));
            _isDown = true;
            return;
        }

        _finger += Math.Clamp(way * UnitsPerMetre, -FingerSpeed, FingerSpeed);
        host.Move(new Vector2(_finger, 700));
    }

    /// <summary>
    /// Call it once, after the run and before the results are left. Warriors and damage are the
    /// peaks that Steer saw; left, rate and section are read now.
    /// </summary>
    public void Finish()
    {
        if (_isDown)
        {
            Host.Current.Release();
        }

        // The blank at the end belongs to the layers, so other level ends leave no gap in the
        // line.
        string layers = _levelEnd is HexagonLevelEndController wall
            ? $"layers={wall.Layers.Count(layer => layer.IsAnyHexagonsKilled)}/{wall.Layers.Count} "
            : "";
        _result = string.Create(
            CultureInfo.InvariantCulture,
            $"{_where} section={_level.Player.SectionType} seconds={Time.Game - _start:0.0} " +
            $"coins={CurrencyManager.Instance.GetCurrencyAmount(CurrencyType.Coin) - _coinsBefore:0} {layers}" +
            $"warriors={_mostWarriors} left={_level.Player.GetCrowdController().GetAliveWarriorCount()} damage={_mostDamage:0.0} " +
            $"rate={_level.Player.GetPlayerShooterController().FireRate:0.00}");
    }

    public override string ToString() => _result;

    private float FindTarget(Vector3 place)
    {
        Spawnable? best = null;
        float bestWorth = 0;
        foreach (var thing in _objects)
        {
            // Dead or hidden things get -1 and drop out together with those already passed.
            float distance = thing.IsAlive() && thing.ActiveInScene ? thing.WorldPosition.Z - place.Z : -1;
            if (distance is < 0 or > LooksAhead)
            {
                continue;
            }

            // Nearness counts as well as worth: coins 3 metres ahead give 4 / 8 = 0.5 and beat a
            // time machine at 20 metres with 10 / 25 = 0.4. The 5 keeps the divisor from reaching
            // zero.
            float worth = WorthOf(thing) / (5 + distance);
            if (worth > bestWorth)
            {
                (best, bestWorth) = (thing, worth);
            }
        }

        // With nothing worth going for, the crowd heads back to X = 0.
        return best?.WorldPosition.X ?? 0;
    }

    /// <summary>
    /// Something worth 0 is never a target, as FindTarget wants more than 0; a gate whose value
    /// isn't positive is therefore not aimed at, though not steered around either.
    /// </summary>
    private static float WorthOf(Spawnable thing) => thing switch
    {
        TimeMachine => 10,
        BaseGate gate => gate.Value > 0 ? 6 : 0,
        CoinStack or CollectCrowdGate or DoubleShotGate => 4,
        Enemy or DiamondOre => 3, // aim at it; it should be gone before the crowd arrives
        _ => 0,
    };
}
