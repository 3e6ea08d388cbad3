using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>An enemy with a health bar, which may drop coins or diamonds.</summary>
public abstract class EnemyWarriorBase : EraWarrior, IInteractable, IDetectable
{
    /// <summary>Enemies are larger than the crowd's warriors, so that they can be seen from afar.</summary>
    private const float EnemyScale = 1.55f;

    private HealthBar? _healthBar;
    private int _cashValue;
    private CurrencyType _dropCurrencyType = CurrencyType.Coin;

    protected EnemyWarriorBase()
    {
        Layer = Layers.Hittable;
        LocalScale = new Vector3(EnemyScale);
        LocalAngles = new Vector3(0, 180, 0); // towards the crowd
        _collider.Radius /= EnemyScale;
        _collider.Swept = true; // a charging enemy could otherwise tunnel through bullets
    }

    protected override WarriorTypeData WarriorTypes => Era.LevelEndEnemyWarriorData;

    public virtual void Init(float health)
    {
        _health = health;
        _healthBar = Add(new HealthBar(GetWarriorType().WarriorHeight) { MaxHealth = health });
    }

    public abstract void Interact(IPlayer player);

    public virtual void Detected(IPlayer player) { }

    public void SetDropCurrencyType(CurrencyType currencyType) => _dropCurrencyType = currencyType;

    public void SetDropAmount(int amount) => _cashValue = amount;

    public override void Hit(HitInfo hitInfo)
    {
        if (!IsHittable())
        {
            return;
        }

        if (StatsCalculator.Instance.RollChanceInclusive(StatType.EnemyInstantKillChance))
        {
            RunFloatingTexts.ShowInstantKill(WorldPosition + new Vector3(0, GetWarriorType().WarriorHeight + 0.5f, 0));
            hitInfo = HitInfo.Lethal(hitInfo.Source);
        }

        base.Hit(hitInfo);
        if (!IsKilled)
        {
            _healthBar?.UpdateHealth(_health);
            WarriorVisualsController.PlayHitScaleAnimation();
        }
    }

    public void SetMaxHealth(float value)
    {
        _health = value;
        _healthBar?.MaxHealth = value;
    }

    public override void Die(HitInfo hitInfo, bool playFeedback)
    {
        if (IsKilled)
        {
            return;
        }

        ReportKill(hitInfo);
        TryDropCurrency();
        DisableWarrior();
        if (playFeedback)
        {
            PlayDeathEffect();
            AudioManager.Instance.PlayAudio(AudioTypes.EnemyDie);
        }
    }

    /// <summary>Removes the enemy from play, after being killed or run over.</summary>
    public void DisableWarrior()
    {
        IsKilled = true;
        _collider.Active = false;
        KillTweens();
        WarriorAnimationController.StopAttackAnimation();
        StopMoving();
        WarriorVisualsController.DisableVisuals();
        _healthBar?.Active = false;
    }

    /// <summary>Stops a surviving enemy, which cheers if the player lost.</summary>
    public virtual void LevelCompleted(bool status)
    {
        if (IsKilled || !ActiveInScene)
        {
            return;
        }

        WarriorAnimationController.StopAttackAnimation();
        StopMoving();
        if (!status)
        {
            WarriorAnimationController.StartVictoryAnimation(randomNormalizedTime: true);
        }
    }

    /// <summary>Grants the enemy's coin or diamond drop, if it has one.</summary>
    public virtual void TryDropCurrency()
    {
        if (_cashValue == 0 || _dropCurrencyType is not (CurrencyType.Coin or CurrencyType.Diamond))
        {
            return;
        }

        float bonus = StatsCalculator.Instance.GetStatMultiplier(StatType.EnemyKillIncomeMultiplier, StatSourceFlag.All);
        RunRewards.Grant(_dropCurrencyType, (1 + bonus) * _cashValue, RunRewards.RandomPointAbove(this), CurrencyParticleType.WorldPositionMultiple3D);
    }

    protected virtual void StopMoving() => WarriorAnimationController.StopMovementAnimation();

    protected virtual void PlayDeathEffect() => RunEffects.Current.EnemyDied.Take(WorldPosition + new Vector3(0, 0.8f, 0));

    /// <summary>Rolls the enemy miss chance and shows the "Miss" text on success.</summary>
    protected bool RollMiss()
    {
        bool misses = StatsCalculator.Instance.RollChance(StatType.EnemyMissChance);
        if (misses)
        {
            RunFloatingTexts.ShowMiss(WorldPosition + new Vector3(0, GetWarriorType().WarriorHeight, 0));
        }

        return misses;
    }

    /// <summary>Dies of the contact with the crowd and, unless it misses, takes the nearest warriors with it.</summary>
    protected void TradeLives(IPlayer player, int count, SceneObject killer)
    {
        if (IsKilled)
        {
            return;
        }

        if (!RollMiss())
        {
            KillNearestWarriors(player, count, killer);
        }

        Die(HitInfo.Lethal(player.GetCrowdController()), playFeedback: true);
    }

    /// <summary>Kills up to <paramref name="count"/> of the nearest warriors, stopping at an invincible one.</summary>
    protected void KillNearestWarriors(IPlayer player, int count, SceneObject killer)
    {
        while (count-- > 0 && player.GetCrowdController().FormationController.TryGetClosestWarrior(WorldPosition, out var victim))
        {
            victim!.Hit(HitInfo.Lethal(killer));
            if (!victim.IsKilled)
            {
                return;
            }
        }
    }
}
