using System.Globalization;
using Engine;
using Game.Data;
using Game.Levels;
using Game.Pets;
using Game.Player;

namespace Game.Tools;

/// <summary>One run of the automatic player: steers the crowd and records the result.</summary>
internal sealed class AutoRun
{
    private readonly AutoSteering _steering;
    private readonly Level _level = LevelManager.Instance.CurrentLevel!;
    private readonly string _progressText;
    private readonly double _startTime = Time.Real;
    private readonly float _power = CrowdPower.Calculate();
    private readonly LevelEndController _levelEnd = GameplayRuntimeConfig.Instance.CurrentEra.EraDifficulty.LevelEndController;
    private readonly DamageShares _shares = new();
    private readonly int _initialLevel = LevelManager.Instance.CurrentLevel!.Player.GetCrowdController().Warriors.Select(static warrior => warrior.Level).DefaultIfEmpty().Max();
    private int _peakWarriors;
    private float _peakDamage;
    private string _result = "";

    public AutoRun(Steering steering)
    {
        var progress = LevelData.Current;
        var upgrades = PlayerData.Current;
        _progressText = $"timeline={progress.timelineIndex + 1} era={progress.eraIndex + 1} level={progress.displayLevelIndex} " +
            $"upgrades={upgrades.fireRateLevel}/{upgrades.rangeLevel}/{upgrades.incomeLevel}/{upgrades.TimeMachineLevel}/{upgrades.AddPeopleLevel}/{upgrades.EvolveLevel}";
        _steering = new AutoSteering(steering, _level, _level.Player);
    }

    private CrowdController Crowd => _level.Player.GetCrowdController();

    private int LostOnRoad => _level.Player.Statistics is { Recruits: not null, FallenOnRoad: var fallen } ? fallen : Crowd.Fallen;

    public void Steer()
    {
        _peakWarriors = Math.Max(_peakWarriors, Crowd.GetAliveWarriorCount());
        _peakDamage = MathF.Max(_peakDamage, Crowd.CrowdStatsController.GetTotalDamage());
        _steering.Steer();
    }

    public void Finish()
    {
        _steering.Release();
        _shares.Dispose();

        string layers = _levelEnd is HexagonLevelEndController wall
            ? $"layers={wall.Layers.Count(layer => layer.IsAnyHexagonsKilled)}/{wall.Layers.Count} "
            : "";
        _result = string.Create(
            CultureInfo.InvariantCulture,
            $"{_progressText} section={_level.Player.SectionType} seconds={Time.Real - _startTime:0.0} " +
            $"coins={CurrencyManager.Instance.GetCollectedAmountInLevel(CurrencyType.Coin):0} {layers}" +
            $"warriors={_peakWarriors} lost={LostOnRoad} left={Crowd.GetAliveWarriorCount()} damage={_peakDamage:0.0} " +
            $"power={_power:0} " +
            $"start={_initialLevel} range={_level.Player.GetPlayerShooterController().Range:0.0} " +
            $"rate={_level.Player.GetPlayerShooterController().FireRate:0.00} bonus={_level.Player.GetStat(StatType.Damage):0.00} " +
            $"diamonds={CurrencyType.Diamond.Balance():0} pets={PetsManager.Instance.SlotController.GetEquippedPets().Count} {_shares}");
    }

    public override string ToString() => _result;
}
