using Game.Core;

namespace Game.Levels;

/// <summary>An enemy that runs at the crowd from the moment it detects it, and kills warriors on contact.</summary>
public abstract class ChargingWarrior(float speed) : EnemyWarriorBase
{
    private IPlayer? _target;

    public override void Detected(IPlayer player)
    {
        if (!IsKilled)
        {
            _target = player;
            StartRunning();
        }
    }

    protected virtual void StartRunning()
    {
        WarriorAnimationController.SetMovementSpeed(speed);
        WarriorAnimationController.StartRunningAnimation();
        ForwardRunner.Register(this, speed);
    }

    protected override void StopMoving()
    {
        _target = null;
        ForwardRunner.Deregister(this);
        WarriorAnimationController.StartIdleAnimation();
    }

    protected override void OnEnabled() => EventChannels.GameContinued.OnValueChanged += OnLevelContinued;

    protected override void OnDisabled() => EventChannels.GameContinued.OnValueChanged -= OnLevelContinued;

    protected override void Update()
    {
        if (_target != null)
        {
            this.TurnTowards(_target.GetCrowdController().WorldPosition);
        }
    }

    /// <summary>After a revive, the enemies that have run past the player are gone. The others run on.</summary>
    private void OnLevelContinued()
    {
        if (_target?.GetPlayerRunnerController().Object.WorldPosition.Z >= WorldPosition.Z)
        {
            DisableWarrior();
        }
    }
}
