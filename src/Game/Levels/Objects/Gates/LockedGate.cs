using System.Numerics;
using Game.Player;

namespace Game.Levels;

/// <summary>A gate behind a breakable wall. The first contact knocks the player back; the second closes the gate.</summary>
public sealed class LockedGate : StandardGate
{
    private GateLocker _wall = null!;
    private bool _isTooHard;
    private bool _isUnderFire = true; // false once the crowd is near and has turned to the other side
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
            Judge(player);
        }
    }

    protected override void PassThrough(IPlayer player)
    {
        _interactCount++;
        if (_interactCount > 1 && !_isTooHard)
        {
            _wall.Break(); // as its sign has promised, even if some shots have missed
        }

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

    /// <summary>Says whether the crowd can still break the wall. The verdict stands for one that runs straight at it, and no near wall becomes easier again.</summary>
    private void Judge(IPlayer player)
    {
        bool isNear = GetDistance(player) < ChosenFrame.Distance, isAhead = IsAhead(player);
        if (!isNear || !isAhead || !_isUnderFire)
        {
            _isTooHard = (_isTooHard && isNear) || _wall.Health > ForeseeHits(player);
            _wall.ShowIfTooHard(_isTooHard);
        }

        _isUnderFire = !isNear || isAhead;
    }

    /// <summary>How often the crowd will still hit the wall if it runs straight at it: until it arrives, and until it is back after it was thrown back.</summary>
    private float ForeseeHits(IPlayer player)
    {
        var movement = PlayerMovementSettings.Current.data;
        float way = MathF.Min(GetDistance(player), ChosenFrame.Distance); // before, other rows of the road catch the shots
        float seconds = (way - player.GetColliderRadius()) / movement.playerSpeed;
        if (_interactCount == 0)
        {
            seconds += PlayerRunnerController.BumpDuration + movement.bumpDistance / movement.playerSpeed;
        }

        if (_isUnderFire)
        {
            seconds += way / (Bullet.Speed - movement.playerSpeed); // of shots in flight
        }

        return player.GetPlayerShooterController().GetShotsPerSecond() * seconds;
    }
}
