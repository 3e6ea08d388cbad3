using System.Numerics;
using Engine;

namespace Game;

/// <summary>Comes out of the portal at the end of the road and runs at the crowd. The boss stands in its way.</summary>
public sealed class LevelEndEnemyWarrior(LevelEndEnemyType type) : ChargingWarrior
{
    private const float JumpDistance = 7;
    private const float JumpPower = 2;
    private const float JumpShare = 0.9f;
    private const float BossScale = 2;

    private Tween _jumpTween;

    /// <summary>One of them fell.</summary>
    public static Action<LevelEndEnemyType>? LevelEndEnemyWarriorDied { get; set; }

    private bool IsBoss => type == LevelEndEnemyType.Boss;

    public void Init(float health, float detectionRange, float movementSpeed)
    {
        SetHealth(health);
        SetCharge(movementSpeed, detectionRange);
        if (IsBoss)
        {
            WarriorVisualsController.SetModel(Era.Look.Boss);
            LocalScale *= BossScale;
            Add(new BoxCollider { Size = new(10, 4, 1), Center = new(0, 2, -0.5f) });
        }
        else
        {
            Add(new RangeTrigger(this, detectionRange));
        }

        Active = false;
    }

    /// <summary>Jump out of the portal's middle into the own lane.</summary>
    public void EnableWarrior()
    {
        Active = true;
        float seconds = WarriorAnimationController.StartJumpAnimation() * JumpShare;
        var place = WorldPosition;
        WorldPosition = place with { X = 0 };
        _jumpTween = JumpTo(new Vector3(IsBoss ? 0 : place.X, 0, place.Z - JumpDistance), JumpPower, seconds).OnComplete(Landed);
    }

    public override void Interact(IPlayer player)
    {
        if (_isKilled)
        {
            return;
        }

        Strike(player, type switch { LevelEndEnemyType.Standard => 1, LevelEndEnemyType.Bomber => 3, _ => int.MaxValue });
        if (!IsBoss)
        {
            Die(HitInfo.Deadly(player.GetCrowdController()), playFeedback: true);
        }
    }

    public override void Die(HitInfo hitInfo, bool playFeedback)
    {
        if (!_isKilled)
        {
            base.Die(hitInfo, playFeedback);
            LevelEndEnemyWarriorDied?.Invoke(type);
        }
    }

    public override void DisableWarrior()
    {
        _jumpTween.Kill();
        base.DisableWarrior();
    }

    protected override void LockToPlayer()
    {
        _jumpTween.Kill();
        WorldPosition = WorldPosition with { Y = 0 };
        base.LockToPlayer();
    }

    protected override void PlayBlood()
    {
        base.PlayBlood();
        if (type != LevelEndEnemyType.Standard)
        {
            RunEffects.Current.Explosion.Take(WorldPosition);
        }
    }

    private void Landed()
    {
        if (IsBoss)
        {
            WarriorAnimationController.StartIdleAnimation();
        }
        else
        {
            StartRunning();
        }
    }
}
