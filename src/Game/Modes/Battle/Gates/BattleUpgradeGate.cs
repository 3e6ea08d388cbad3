using Game.Levels;

namespace Game.Modes;

/// <summary>A fire rate or range gate that comes towards the crowd.</summary>
public sealed class BattleUpgradeGate : BaseGate, IBattleGate
{
    private readonly BattleGateChoice _choice;

    public BattleUpgradeGate() => Components = [_choice = new(this)];

    bool IBattleGate.IsOpen => IsHittable();

    bool IBattleGate.IsBad => Value < 0;

    float IBattleGate.HalfWidth => ColliderSize.X / 2;

    protected override IPlayer Player => BattleLevelManager.Instance.BattlePlayer;

    protected override GateData GateData => BattleLevelManager.Instance.Battle.GateData;

    public override void Init()
    {
        base.Init();
        this.StartApproach();
    }

    public override void Interact(IPlayer player) => _choice.IsTouched = true;

    public override void Exit(IPlayer player) => _choice.IsTouched = false;

    void IBattleGate.Take(IPlayer player) => base.Interact(player);

    void IBattleGate.Close() => CloseGate();

    void IBattleGate.Mark(bool isChosen, bool isPassed) => Sign.Mark(isChosen, isPassed);

    protected override void Disappear() => this.ShrinkAway();
}
