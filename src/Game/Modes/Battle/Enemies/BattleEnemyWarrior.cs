using Engine;
using Game.Core;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>Runs at the nearest member of the crowd and trades its life for that one's.</summary>
public sealed class BattleEnemyWarrior : EnemyWarriorBase
{
    private const float AttackDistance = 0.5f;

    private CrowdController? _crowd;
    private WarriorBase? _target;

    public override void Init(float health)
    {
        base.Init(health);
        Add(new RangeTrigger(this, BattleConfig.Current.PlayerDetectionRange));
        WarriorAnimationController.StartIdleAnimation();
    }

    public void StartRunning()
    {
        WarriorAnimationController.SetMovementSpeed(BattleConfig.Current.MovementSpeed);
        WarriorAnimationController.StartRunningAnimation();
        ForwardRunner.Register(this, BattleConfig.Current.MovementSpeed);
    }

    public override void Detected(IPlayer player) => _crowd = player.GetCrowdController();

    /// <summary>Touching the crowd's edge does nothing; the enemy has to reach its target.</summary>
    public override void Interact(IPlayer player) { }

    public override void Die(HitInfo hitInfo, bool playFeedback)
    {
        if (!IsKilled)
        {
            ForwardRunner.Deregister(this);
            base.Die(hitInfo, playFeedback);
            EventChannels.EnemyKilled.Invoke();
        }
    }

    public override void LevelCompleted(bool status)
    {
        _crowd = null;
        base.LevelCompleted(status);
        if (status && !IsKilled)
        {
            WarriorAnimationController.StartIdleAnimation();
        }
    }

    protected override void Update()
    {
        if (_crowd is not { } crowd || IsKilled)
        {
            return;
        }

        if ((!_target.IsAlive() || _target.IsKilled) && !crowd.FormationController.TryGetClosestWarrior(WorldPosition, out _target))
        {
            return;
        }

        if (this.TurnTowards(_target!.WorldPosition) <= AttackDistance)
        {
            // The target dies first, so that trading with the last warrior loses the level.
            if (!RollMiss())
            {
                _target.Hit(HitInfo.Lethal(crowd));
            }

            Die(HitInfo.Lethal(crowd), playFeedback: true);
        }
    }
}
