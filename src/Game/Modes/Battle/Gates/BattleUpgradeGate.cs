using Game.Data;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>A fire rate or range gate that comes towards the crowd.</summary>
public sealed class BattleUpgradeGate : BaseGate, IBattleGate
{
    /// <summary>What a crowd adds in a second if all of its shots hit: 0.1 for a tenth of the stat.</summary>
    private const float GainPerSecond = 0.05f;

    private readonly BattleGateChoice _choice;

    public BattleUpgradeGate() => Components = [_choice = new(this)];

    bool IBattleGate.IsOpen => IsHittable();

    bool IBattleGate.IsBad => Value < 0;

    float IBattleGate.HalfWidth => Width / 2;

    private static IPlayer Player => BattleLevelManager.Instance.BattlePlayer;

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

    public override void Hit(HitInfo hitInfo) => base.Hit(hitInfo with
    {
        Damage = hitInfo.Damage / MathF.Max(1, Player.GetPlayerShooterController().DamagePerSecond / (GainPerSecond * Divider)),
    });

    public override void GiveUpgrade(IPlayer player)
    {
        var shooter = player.GetPlayerShooterController();
        player.Upgrade(Value / Divider * MathF.Max(0.01f, UpgradeType == UpgradeType.FireRate
            ? StatsCalculator.Instance.GetBaseStat(StatType.FireRate) * (1 + shooter.FireRateGain)
            : PlayerData.Current.range * (1 + shooter.RangeGain)), UpgradeType);
    }

    protected override void Disappear() => this.ShrinkAway();
}
