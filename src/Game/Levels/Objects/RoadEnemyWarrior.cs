using System.Numerics;
using Engine;
using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>An enemy on the road, with a health bar.</summary>
public abstract class RoadEnemyWarrior : EnemyWarriorBase
{
    private HealthBar? _healthBar;

    public override void Detected(IPlayer player) { }

    public override void Hit(HitInfo hitInfo)
    {
        if (!IsHittable())
        {
            return;
        }

        base.Hit(hitInfo);
        _healthBar!.UpdateHealth(_health);
        if (_health > 0)
        {
            WarriorVisualsController.PlayHitScaleAnimation();
        }
    }

    public override void SetMaxHealth(float value)
    {
        base.SetMaxHealth(value);
        _healthBar!.SetMaxHealth(value);
    }

    public override void Die(HitInfo hitInfo, bool playFeedback)
    {
        if (_isKilled)
        {
            return;
        }

        base.Die(hitInfo, playFeedback);
        _isKilled = true;
        DropLoot();
        DisableWarrior();
        if (playFeedback)
        {
            PlayDeathEffect();
            AudioManager.Instance.PlayAudio(AudioTypes.EnemyDie);
        }
    }

    /// <summary>Removes the enemy from play, after being killed or run over.</summary>
    public virtual void DisableWarrior()
    {
        _isKilled = true;
        _collider.Active = false;
        WarriorAnimationController.StopAttackAnimation();
        WarriorAnimationController.StopMovementAnimation();
        WarriorVisualsController.DisableVisuals();
        _healthBar!.Active = false;
    }

    /// <summary>Stops a surviving enemy, which cheers if the player lost.</summary>
    public virtual void LevelCompleted(bool status)
    {
        if (_isKilled || !ActiveInScene)
        {
            return;
        }

        WarriorAnimationController.StopAttackAnimation();
        WarriorAnimationController.StopMovementAnimation();
        if (!status)
        {
            WarriorAnimationController.StartVictoryAnimation(randomNormalizedTime: true);
        }
    }

    protected virtual void DropLoot() => TryDropCurrency();

    protected void SetHealth(float health)
    {
        _health = health;
        _healthBar = Add(new HealthBar(GetWarriorType().WarriorHeight));
        _healthBar.Start(health);
    }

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

    /// <summary>Contact attack: kills the nearest warrior unless the attack misses, then dies.</summary>
    protected void KillNearestAndDie(IPlayer player)
    {
        var crowd = player.GetCrowdController();
        if (!RollMiss() && crowd.FormationController.TryGetClosestWarrior(WorldPosition, out var victim))
        {
            victim!.Hit(HitInfo.Lethal(this));
        }

        Die(HitInfo.Lethal(crowd), playFeedback: true);
    }
}
