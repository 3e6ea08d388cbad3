using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>A wave enemy that jumps out of the portal and charges. The boss stays in place and blocks the road.</summary>
public sealed class LevelEndEnemyWarrior(LevelEndEnemyType type)
    : ChargingWarrior(speed: 5, detectionRange: 10, carriesBomb: type == LevelEndEnemyType.Bomber)
{
    private const float JumpDistance = 7;
    private const float JumpPower = 2;
    private const float JumpClipFraction = 0.9f;
    private const float BossScale = 2;

    private static readonly HostEvent<Action<LevelEndEnemyType>> _levelEndEnemyWarriorDied = new();
    private static readonly HostEvent<Action<SceneObject, float>> _bossAppeared = new();
    private static readonly HostEvent<Action<float>> _bossHealthChanged = new();

    public static event Action<LevelEndEnemyType> LevelEndEnemyWarriorDied { add => _levelEndEnemyWarriorDied.Add(value); remove => _levelEndEnemyWarriorDied.Remove(value); }

    /// <summary>Raised with the boss and its full health.</summary>
    public static event Action<SceneObject, float> BossAppeared { add => _bossAppeared.Add(value); remove => _bossAppeared.Remove(value); }

    public static event Action<float> BossHealthChanged { add => _bossHealthChanged.Add(value); remove => _bossHealthChanged.Remove(value); }

    private bool IsBoss => type == LevelEndEnemyType.Boss;

    public override void Init(float health)
    {
        if (IsBoss)
        {
            _health = health; // shown at the top of the screen
            WarriorVisualsController.SetModel(Era.Theme.Boss);
            LocalScale *= BossScale;
            Add(new BoxCollider { Size = new(10, 4, 0.8f), Center = new(0, 2, -0.4f) });
        }
        else
        {
            base.Init(health);
        }

        Active = false;
    }

    /// <summary>Activates the enemy, which jumps from the portal's center to its lane.</summary>
    public void EnableWarrior()
    {
        Active = true;
        float seconds = WarriorAnimationController.StartJumpAnimation() * JumpClipFraction;
        var position = WorldPosition;
        WorldPosition = position with { X = 0 };
        _movementTween = JumpTo(new Vector3(IsBoss ? 0 : position.X, 0, position.Z - JumpDistance), JumpPower, seconds)
            .OnComplete(IsBoss ? WarriorAnimationController.StartIdleAnimation : StartRunning);
        if (IsBoss)
        {
            _bossAppeared.Listeners?.Invoke(this, _health);
        }
    }

    public override void Hit(HitInfo hitInfo)
    {
        base.Hit(hitInfo);
        if (IsBoss)
        {
            _bossHealthChanged.Listeners?.Invoke(_health);
        }
    }

    public override void Interact(IPlayer player)
    {
        if (IsKilled || (IsBoss && player.GetPlayerRunnerController().IsThrownBack)) // by a revive, which would be lost at once
        {
            return;
        }

        int victims = type switch { LevelEndEnemyType.Standard => 1, LevelEndEnemyType.Bomber => 3, _ => int.MaxValue };
        KillNearestWarriors(player, victims, killer: player.GetCrowdController());
        if (!IsBoss)
        {
            Die(HitInfo.Lethal(player.GetCrowdController()), playFeedback: true);
        }
    }

    public override void Die(HitInfo hitInfo, bool playFeedback)
    {
        if (!IsKilled)
        {
            base.Die(hitInfo, playFeedback: false); // a wave dies without sound, or its cries would drown everything else
            PlayDeathEffect();
            _levelEndEnemyWarriorDied.Listeners?.Invoke(type);
        }
    }

    /// <summary>A jump ends where the crowd is detected.</summary>
    protected override void StartRunning()
    {
        _movementTween.Kill();
        WorldPosition = WorldPosition with { Y = 0 };
        base.StartRunning();
    }
}
