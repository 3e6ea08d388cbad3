using Game.Levels;

namespace Game.Modes;

/// <summary>A fire rate or range gate that comes towards the crowd.</summary>
public sealed class BattleUpgradeGate : BaseGate
{
    protected override GateData GateData => BattleLevelManager.Instance.Battle.GateData;

    /// <summary>Beyond three times the rate or range, the crowd couldn't shoot any faster or further.</summary>
    protected override float MaxChange => 2;

    public override void Init()
    {
        base.Init();
        this.StartApproach();
    }

    public override void Hit(HitInfo hitInfo)
    {
        if (IsHittable())
        {
            base.Hit(hitInfo);
            HitFeedback.Play();
        }
    }

    protected override void Disappear() => this.ShrinkAway();
}
