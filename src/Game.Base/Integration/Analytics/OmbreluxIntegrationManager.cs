using Game.Core;
using Game.Data;

namespace Game.Integration;

/// <summary>Owns the analytics logger, and reports what the floors below raise as events.</summary>
public sealed class OmbreluxIntegrationManager : Singleton<OmbreluxIntegrationManager>
{
    /// <summary>Created on first use. Reads the live save sections when each event is sent.</summary>
    public OmbreluxLogger OmbreluxLogger { get => field ??= Create(); private set; }

    public void Init() => OmbreluxLogger = Create();

    protected override void OnEnabled()
    {
        EnergyController.EnergyEarned += OnEnergyEarned;
        DiamondRewardCommand.Paid += OnDiamondRewardPaid;
    }

    protected override void OnDisabled()
    {
        EnergyController.EnergyEarned -= OnEnergyEarned;
        DiamondRewardCommand.Paid -= OnDiamondRewardPaid;
    }

    private static OmbreluxLogger Create() => new(LevelData.Current);

    private void OnEnergyEarned(EnergySource source, int amount) => OmbreluxLogger.EnergyEarned(source.ToString(), amount);

    private void OnDiamondRewardPaid(RewardSource rewardSource, int amount)
    {
        string source = rewardSource switch
        {
            RewardSource.TimelinePass => "timeline_pass",
            RewardSource.TowerFund => "tower_fund",
            _ => "unknown",
        };
        OmbreluxLogger.DiamondEarned(source, amount);
    }
}
