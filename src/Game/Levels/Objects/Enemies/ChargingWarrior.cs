using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>An enemy that runs at the crowd from the moment it detects it, and kills warriors on contact.</summary>
public abstract class ChargingWarrior(float speed, float detectionRange, bool carriesBomb) : EnemyWarriorBase
{
    private static readonly WeaponDefinition _bomb = new() { WeaponPrefab = "bomb", Hand = "head", LocalPositionAtHand = new(0, 0.62f, 0), Scale = 1.15f };

    private IPlayer? _target;

    public override void Init(float health)
    {
        base.Init(health);
        Add(new RangeTrigger(this, detectionRange));
        if (carriesBomb)
        {
            WarriorVisualsController.SetWeapon(_bomb);
        }
    }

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
