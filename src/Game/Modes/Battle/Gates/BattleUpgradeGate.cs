using Game.Levels;

namespace Game.Modes;

/// <summary>A fire rate or range gate that comes towards the crowd.</summary>
public sealed class BattleUpgradeGate : BaseGate
{
    protected override GateData GateData => BattleLevelManager.Instance.Battle.GateData;

    public override void Init() => this.StartApproach();

    protected override void Disappear() => this.ShrinkAway();
}
