using System.Diagnostics.CodeAnalysis;
using Game.Core;
using Game.Data;

namespace Game.Modes;

/// <summary>Entry point of the boss tower and its fund.</summary>
public sealed class TowerManager : Singleton<TowerManager>
{
    /// <summary>The number of floors won, which is also the index of the next one.</summary>
    public static int FloorIndex => LevelData.Current.TowerFloorIndex;

    public TowerConfig Config => TowerConfig.Current;

    public TowerRemoteConfig RemoteConfig => Settings.Get<TowerRemoteConfig>();

    public bool IsActive => RemoteConfig.data.IsActive;

    /// <summary>Null while the tower is switched off.</summary>
    public TowerFundController? FundController { get; private set; }

    public void Init()
    {
        FundController = IsActive ? new TowerFundController(TowerFundConfig.Current) : null;
        FundController?.Start();
    }

    /// <returns>False outside the tower scene.</returns>
    public bool TryGetTowerGameplayController([NotNullWhen(true)] out TowerGameplayController? controller)
    {
        controller = ChallengeRun.Current?.Parent as TowerGameplayController;
        return controller != null;
    }

    /// <summary>The rewards of the floor just won; the floor index has already moved on.</summary>
    public List<CurrencyModification> GetTowerFloorCompleteRewards() => Config.GetTowerFloorCompleteRewards(FloorIndex - 1);
}
