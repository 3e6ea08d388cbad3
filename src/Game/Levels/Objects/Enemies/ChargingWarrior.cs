using System.Numerics;
using Game.Core;

namespace Game.Levels;

/// <summary>An enemy that charges at the crowd and kills warriors on contact.</summary>
public abstract class ChargingWarrior : EnemyWarriorBase
{
    private IPlayer? _detectedPlayer;
    private bool _isLocked;

    protected abstract float RunningSpeed { get; }

    protected abstract float DetectionRange { get; }

    public override void Detected(IPlayer player)
    {
        if (!IsKilled)
        {
            _detectedPlayer = player;
            LockToPlayer();
        }
    }

    protected virtual void LockToPlayer()
    {
        StartRunning();
        _isLocked = true;
    }

    protected void StartRunning()
    {
        WarriorAnimationController.SetMovementSpeed(RunningSpeed);
        WarriorAnimationController.StartRunningAnimation();
        ForwardRunner.Register(this, RunningSpeed);
    }

    protected override void OnEnabled() => EventChannels.GameContinued.OnValueChanged += OnLevelContinued;

    protected override void OnDisabled() => EventChannels.GameContinued.OnValueChanged -= OnLevelContinued;

    protected override void Update()
    {
        if (_isLocked)
        {
            this.TurnTowards(_detectedPlayer!.GetCrowdController().WorldPosition);
        }
    }

    protected override void OnDestroyed() => ForwardRunner.Deregister(this);

    protected override void StopMoving()
    {
        _isLocked = false;
        ForwardRunner.Deregister(this);
        WarriorAnimationController.StartIdleAnimation();
    }

    /// <summary>After a revive, enemies behind the player are disabled and those in range charge again.</summary>
    private void OnLevelContinued()
    {
        if (IsKilled || _detectedPlayer == null)
        {
            return;
        }

        var player = _detectedPlayer.GetPlayerRunnerController().Object.WorldPosition;
        if (player.Z >= WorldPosition.Z)
        {
            DisableWarrior();
        }
        else if (Vector3.Distance(player, WorldPosition) <= DetectionRange)
        {
            LockToPlayer();
        }
    }
}
