using System.Numerics;
using Game.Player;

namespace Game.Levels;

/// <summary>A gate behind a breakable wall. The first contact knocks the player back; the second closes the gate.</summary>
public sealed class LockedGate : StandardGate
{
    private const float BumpDistance = 5; // in metres; the crowd shoots on from there

    /// <summary>By how many times the wall must exceed the expected hits before it is called too hard. Then the verdict stays unless it was wrong.</summary>
    private const float Doubt = 1.5f;

    private GateLocker _wall = null!;
    private bool _isTooHard;
    private int _interactCount;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        var data = (LockedGateSpawnData)spawnData;
        _wall = Add(new GateLocker(data.MaxHealth, data.lockedGateType));
        Sign.PutBeforeWall();
    }

    public override void Hit(HitInfo hitInfo)
    {
        if (!IsHittable())
        {
            return;
        }

        if (!_wall.IsLocked)
        {
            base.Hit(hitInfo);
            return;
        }

        Movement.MoveOnHit();
        _wall.Hit();
        HitFeedback.Play();
        if (!_wall.IsLocked)
        {
            RunEffects.Current.PositiveGate.Take(WorldPosition + new Vector3(0, 2, -1));
        }
    }

    protected override bool IsOpen => !_wall.IsLocked;

    protected override void Update()
    {
        base.Update();
        if (IsHittable() && _wall.IsLocked && Player is { } player)
        {
            _isTooHard = _wall.Health > (_isTooHard ? 1 : Doubt) * ForeseeHits(player);
            _wall.ShowIfTooHard(_isTooHard);
        }
    }

    protected override void PassThrough(IPlayer player)
    {
        _interactCount++;
        if (!_wall.IsLocked)
        {
            base.PassThrough(player);
        }
        else if (_interactCount == 1)
        {
            player.Bump();
        }
        else
        {
            CloseGate();
            RunFloatingTexts.ShowStillLocked(player);
        }
    }

    /// <summary>How often the crowd can still hit the wall before the gate closes for good.</summary>
    private float ForeseeHits(IPlayer player)
    {
        float way = GetDistance(player) - player.GetCrowdController().GetFront() + (_interactCount == 0 ? BumpDistance : 0);
        return player.GetPlayerShooterController().ShotsPerSecond * way / PlayerMovementSettings.Current.data.playerSpeed;
    }
}
