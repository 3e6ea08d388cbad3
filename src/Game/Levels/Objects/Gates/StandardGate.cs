using Game.Player;

namespace Game.Levels;

/// <summary>The basic upgrade gate, with an optional <see cref="GateLocker"/>.</summary>
public class StandardGate : BaseGate
{
    private GateLocker? _gateLocker;
    private bool _isPassedOver;

    /// <summary>Set while a crowd touches the gate without taking it; it may still steer into it.</summary>
    private bool _isBrushed;

    public bool IsLocked => _gateLocker is { IsLocked: true };

    public override void Init()
    {
        base.Init();
        if (Data.IsLocked)
        {
            _gateLocker = Add(new GateLocker(Data.RollLockHealth(), Data.LockedGateType));
            PutSignBeforeWall();
        }
    }

    public override void Hit(HitInfo hitInfo)
    {
        if (IsHittable() && IsLocked)
        {
            _gateLocker!.Hit();
        }
        else
        {
            base.Hit(hitInfo);
        }
    }

    public override void Interact(IPlayer player)
    {
        if (_isPassedOver)
        {
            _isBrushed = true;
            return;
        }

        _isBrushed = false;
        PassThrough(player);
    }

    public override void Exit(IPlayer player) => _isBrushed = false;

    /// <summary>False while a crowd would bounce off.</summary>
    protected virtual bool IsOpen => true;

    protected override bool HidesDamage => UpgradeType == UpgradeType.Range;

    protected override IPlayer? Player => LevelManager.Instance.CurrentLevel?.Player;

    /// <summary>The crowd runs into this gate, not only past it.</summary>
    protected virtual void PassThrough(IPlayer player)
    {
        bool isFurthest = player.GetPlayerShooterController().IsRangeAtMaximum;
        base.Interact(player);
        if (UpgradeType == UpgradeType.Range && Value > 0)
        {
            ShowWhatRangeDoes(player, isFurthest);
        }
    }

    protected override void Update()
    {
        if (!IsHittable() || LevelManager.Instance.CurrentLevel?.Player is not { } player
            || WorldPosition.Z - player.WorldPosition.Z > ChosenFrame.Distance)
        {
            return;
        }

        // A twin that was left behind leaves the choice to this gate alone.
        bool isPassed = WorldPosition.Z < player.WorldPosition.Z;
        _isPassedOver = CheckDoubleGate() is { } twin && (twin.WorldPosition.Z < player.WorldPosition.Z) == isPassed
            ? twin.IsChosenBy(player, other: this)
            : !IsAhead(player);
        MarkSign(isChosen: !_isPassedOver, isPassed);
        if (isPassed && Value < 0)
        {
            _isBrushed = false; // the crowd has dodged it and may steer back
        }

        if (!_isPassedOver && (_isBrushed || IsEntered(player)))
        {
            Interact(player);
        }
    }

    /// <summary>It isn't seen as easily as what a fire rate does.</summary>
    private void ShowWhatRangeDoes(IPlayer player, bool wasAtMaximum)
    {
        if (wasAtMaximum)
        {
            RunFloatingTexts.ShowReason(player, "Shots hit harder!");
        }
        else if (LevelManager.Instance.CurrentLevel?.TimeMachineManager.HasMachineBehind(WorldPosition.Z) == true)
        {
            RunFloatingTexts.ShowReason(player, "Hit machines from afar!");
        }
    }

    /// <summary>
    /// The first warriors of a large crowd take the gate. If its middle had to, the player would steer on too early and get the other one.
    /// The last ones can still take a good gate, into which the player has steered late.
    /// </summary>
    private bool IsEntered(PlayerManager player)
    {
        var crowd = player.GetCrowdController();
        float distance = WorldPosition.Z - player.WorldPosition.Z;
        return IsOpen && distance < crowd.GetFront() && distance > (Value > 0 ? crowd.GetRear() : 0);
    }
}
