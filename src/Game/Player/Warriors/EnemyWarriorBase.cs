using System.Numerics;
using Game.Data;
using Game.Levels;

namespace Game.Player;

/// <summary>Base class of enemies: adds the instant-kill roll and the currency drop.</summary>
public abstract class EnemyWarriorBase : EraWarrior, IInteractable, IDetectable
{
    private int _cashValue;
    private CurrencyType _dropCurrencyType = CurrencyType.Coin;

    protected EnemyWarriorBase()
    {
        Layer = Layers.Hittable;
        _collider.Swept = true; // a charging enemy could otherwise tunnel through bullets
    }

    protected override WarriorTypeData WarriorTypes => Era.LevelEndEnemyWarriorData;

    public abstract void Interact(IPlayer player);

    public abstract void Detected(IPlayer player);

    public void SetDropCurrencyType(CurrencyType currencyType) => _dropCurrencyType = currencyType;

    public void SetDropAmount(int amount) => _cashValue = amount;

    public float GetMaxHealth() => _health;

    public virtual void SetMaxHealth(float value) => _health = value;

    public override void Hit(HitInfo hitInfo)
    {
        if (IsHittable() && StatsCalculator.Instance.RollChanceInclusive(StatType.EnemyInstantKillChance))
        {
            RunFloatingTexts.ShowInstantKill(WorldPosition + new Vector3(0, GetWarriorType().WarriorHeight + 0.5f, 0));
            hitInfo = HitInfo.Lethal(hitInfo.Source);
        }

        base.Hit(hitInfo);
    }

    protected override void PlayDeathEffect() => RunEffects.Current.EnemyDied.Take(WorldPosition + new Vector3(0, 0.8f, 0));

    /// <summary>Grants the enemy's coin or diamond drop, if it has one.</summary>
    public void TryDropCurrency()
    {
        if (_cashValue == 0 || _dropCurrencyType is not (CurrencyType.Coin or CurrencyType.Diamond))
        {
            return;
        }

        float bonus = StatsCalculator.Instance.GetStatMultiplier(StatType.EnemyKillIncomeMultiplier, StatSourceFlag.All);
        RunRewards.Grant(_dropCurrencyType, (1 + bonus) * _cashValue, RandomParticleSpawnPosition, CurrencyParticleType.WorldPositionMultiple3D);
    }
}
