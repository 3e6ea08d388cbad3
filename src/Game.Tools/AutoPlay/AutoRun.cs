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
    private readonly double _startTime = Time.Game;
    private readonly DamageShares _shares = new();
    private int _peakWarriors, _previousWarriors, _lostOnRoad;
    private float _peakDamage;

    public AutoRun(Steering steering)
    {
        var progress = LevelData.Current;
        var upgrades = Enum.GetValues<UpgradeType>().Select(static type => IdleUpgradeCommand.GetSavedLevel(PlayerData.Current, type));
        _progressText = $"timeline={progress.timelineIndex + 1} era={progress.eraIndex + 1} level={progress.displayLevelIndex} " +
            $"upgrades={string.Join('/', upgrades)}";
        _steering = new AutoSteering(steering, _level, _level.Player);
    }

    public void Steer()
    {
        var crowd = _level.Player.GetCrowdController();
        int warriors = crowd.GetAliveWarriorCount();
        _lostOnRoad += _level.Player.SectionType == SectionType.Shooter ? Math.Max(0, _previousWarriors - warriors) : 0;
        (_peakWarriors, _previousWarriors) = (Math.Max(_peakWarriors, warriors), warriors);
        _peakDamage = MathF.Max(_peakDamage, crowd.GetTotalDamage());
        _steering.Steer();
    }

    /// <returns>The run's line of <c>name=value</c> pairs.</returns>
    public string Finish()
    {
        _steering.Release();
        _shares.Dispose();

        var player = _level.Player;
        string layers = _level.Road.LevelEndController is HexagonLevelEndController wall
            ? $"layers={wall.Layers.Count(static layer => layer.IsAnyHexagonsKilled)}/{wall.Layers.Count} "
            : "";
        return string.Create(
            CultureInfo.InvariantCulture,
            $"{_progressText} section={player.SectionType} seconds={Time.Game - _startTime:0.0} " +
            $"coins={CurrencyManager.Instance.GetCollectedAmountInLevel(CurrencyType.Coin):0} {layers}" +
            $"warriors={_peakWarriors} lost={_lostOnRoad} left={player.GetCrowdController().GetAliveWarriorCount()} damage={_peakDamage:0.0} " +
            $"rate={player.GetCrowdController().CrowdStatsController.FireRate:0.00} range={player.GetCrowdController().CrowdStatsController.Range:0.00} bonus={player.GetStat(StatType.Damage):0.00} " +
            $"diamonds={CurrencyType.Diamond.Balance():0} pets={PetsManager.Instance.SlotController.GetEquippedPets().Count} {_shares}");
    }
}
