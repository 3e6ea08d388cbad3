using System.Numerics;
using Engine;
using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>The basic upgrade gate, with an optional <see cref="GateLocker"/>.</summary>
public class StandardGate : BaseGate
{
    /// <summary>
    /// How far ahead of the first warriors a gate is when they seem to stand between its posts, in metres. It counts from then on, or the player
    /// would steer on too early and get the gate beside it.
    /// </summary>
    private const float EntranceLead = 2.5f;

    /// <summary>A bad gate waits for the crowd's middle, so that it can be dodged until the last moment. In metres before it.</summary>
    private const float BadDepth = 1;

    /// <summary>A gate that would have to give less than this becomes the better side.</summary>
    private const float LeastGain = 0.05f;

    private GateTurn? _turn; // null for a gate that can only be dodged
    private GateLocker? _gateLocker;
    private IRivalOffer? _rival;
    private float _initialValue;
    private double _nextComparison;
    private bool _isPassedOver;

    /// <summary>Set while a crowd touches the gate without taking it; it may still steer into it.</summary>
    private bool _isBrushed;

    public bool IsLocked => _gateLocker is { IsLocked: true };

    /// <summary>True for a bad gate that the crowd can only dodge.</summary>
    public bool IsTrap => Value < 0 && _turn == null;

    /// <summary>How far before the crowd's middle a gate counts, in metres.</summary>
    /// <param name="front">How far before its middle the first warriors are.</param>
    public static float GetReach(bool isBad, float front) => isBad ? BadDepth : front + EntranceLead;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _initialValue = Value;
        _turn = Value < 0 && GateTurn.IsPossible(Value, distance: float.MaxValue) ? new GateTurn(Value) : null;
        ShowValue();
    }

    public override void Init()
    {
        base.Init();
        if (Data.IsLocked)
        {
            _gateLocker = Add(new GateLocker(Data.RollLockHealth(), Data.LockedGateType));
            Sign.PutBeforeWall();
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

    public override float ForeseeValue(float seconds) =>
        IsLocked ? Value : Value >= 0 ? base.ForeseeValue(seconds) : _turn?.Foresee(Value, seconds) ?? Value;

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

    private bool MakesStronger => UpgradeType != UpgradeType.Income && Value != 0 && !IsTrap;

    protected override float Offer => Value < 0 && _turn is { IsCertain: true } ? _turn.Result : Value;

    protected override float Prospect => Value < 0 && _turn is { } turn && !IsLocked
        && GateTurn.IsPossible(Value, distance: Player is { } player ? GetDistance(player) - GetWayToLane(player) : float.MaxValue) ? turn.Result : Offer;

    protected override float MeetingX => Player is { } player
        ? Movement.ForeseeMeeting(GetDistance(player) - GetReach(Offer < 0, player.GetCrowdController().GetFront()))
        : WorldPosition.X;

    protected override IPlayer? Player => LevelManager.Instance.CurrentLevel?.Player;

    /// <summary>Companions, skills and critical hits count in full against a gate that was bad: its worth is that it has turned.</summary>
    protected override float GetDamagePerSecond(PlayerShooterController shooter) =>
        _turn != null ? MathF.Max(shooter.DamagePerSecond, shooter.GetFullDamagePerSecond()) : base.GetDamagePerSecond(shooter);

    protected override void ChangeValue(float damage)
    {
        if (Value >= 0 || damage <= 0)
        {
            base.ChangeValue(damage);
        }
    }

    protected override void ShowAdvice()
    {
        if (Offer >= 0)
        {
            Sign.ShowGood();
        }
        else if (_turn != null && Prospect > 0)
        {
            Sign.ShowTurn(_turn.GetProgress(Value));
        }
        else
        {
            Sign.WarnOff();
        }
    }

    /// <summary>The crowd runs into this gate, not only past it.</summary>
    protected virtual void PassThrough(IPlayer player)
    {
        bool canReachFurther = !player.GetPlayerShooterController().IsRangeAtMaximum;
        base.Interact(player);
        if (Value > 0)
        {
            RivalOffers.CloseRivalsOf(this);
        }

        if (UpgradeType == UpgradeType.Range && Value > 0 && canReachFurther)
        {
            RunFloatingTexts.ShowReason(player, DescribeUseOfRange()); // it isn't seen as easily as what a fire rate does
        }
    }

    protected override void Update()
    {
        if (!IsHittable() || LevelManager.Instance.CurrentLevel?.Player is not { } player)
        {
            return;
        }

        if ((!WasHit || Value < 0) && Time.Game >= _nextComparison)
        {
            _nextComparison = Time.Game + OfferSign.RefreshInterval;
            StandOut(player);
        }

        if (Data.spawnableMovementData.IsHorizontalMoving)
        {
            ShowMeeting();
        }

        if (GetDistance(player) > ChosenFrame.Distance)
        {
            return;
        }

        if (Value < 0 && _turn != null && !IsLocked && IsOpen && GameManager.Instance.IsRunning)
        {
            Turn(_turn, player);
        }

        bool isBad = Offer < 0;
        bool isChosen = CheckDoubleGate() is { } twin ? !twin.IsChosenBy(player, other: this) : IsAhead(player);
        float distance = GetDistance(player);
        float front = player.GetCrowdController().GetFront();
        if (isBad && !isChosen && distance < front)
        {
            Expire(); // the crowd has dodged it, and may steer back at once
            return;
        }

        Sign.Mark(isChosen, isPassed: distance < 0);
        bool isReached = distance < GetReach(isBad, front);
        _isPassedOver = !isChosen || (isBad && !isReached);
        if (!_isPassedOver && (_isBrushed || (isReached && IsOpen && !IsBehind(player))))
        {
            Interact(player);
        }
    }

    /// <summary>What a longer range is good for from here on.</summary>
    private string DescribeUseOfRange()
    {
        if (LevelManager.Instance.CurrentLevel?.TimeMachineManager.HasMachineBehind(WorldPosition.Z) == true)
        {
            return "Hit machines from afar!";
        }

        return HexagonLevelEndController.Current == null ? "Hit the wave from afar!" : "Hit the wall from afar!";
    }

    /// <summary>Brings a bad gate nearer to the turn while the crowd runs at it.</summary>
    private void Turn(GateTurn turn, PlayerManager player)
    {
        bool wasCertain = turn.IsCertain;
        if (IsAhead(player))
        {
            Value = turn.Advance(Value, GetDistance(player), Time.Delta);
        }

        ShowValue();
        if (turn.IsCertain && !wasCertain)
        {
            UpdateFrameModel();
            RunEffects.Current.PositiveGate.Take(WorldPosition + new Vector3(0, 2, -1));
            AudioManager.Instance.PlayAudio(AudioTypes.TimeMachineUpgrade);
        }
    }

    /// <summary>
    /// What a time machine is worth depends on the crowd, so whether this gate is clearly better or worse can't be told when the road
    /// is built. The gate becomes weaker until it is, also when the crowd has shot at it, or stronger if it has more guards than the other offer.
    /// Once its sign is in sight, it only becomes stronger, and so does what a bad gate will give, because it has to be earned.
    /// </summary>
    private void StandOut(PlayerManager player)
    {
        _rival ??= CheckDoubleGate() ?? RivalOffers.FindRivalOf(this);
        if (!MakesStronger || OfferComparison.Create(this, _rival, player) is not { } comparison)
        {
            return;
        }

        bool isInSight = GameManager.Instance.IsRunning && GetDistance(player) < OfferSign.SightDistance;
        if (Value < 0)
        {
            float result = isInSight ? _turn!.Result : -_initialValue;
            _turn!.Result = comparison.IsUnclear(GetShare(result)) ? GetValue(comparison.Stronger) : result;
            ShowValue();
            return;
        }

        float value = isInSight ? Value : _initialValue;
        float gain = GetShare(value);
        bool isBesideGate = _rival is BaseGate; // of two gates, both grow, and only one changes
        if (!isBesideGate)
        {
            comparison = comparison with { Weaker = comparison.Weaker - ForeseeGrowth(player) };
        }

        bool canChange = isInSight ? gain >= comparison.Even : !isBesideGate || (comparison.GuardedMore == 0 ? gain <= comparison.Even : comparison.GuardedMore > 0);
        if (canChange && comparison.IsUnclear(gain))
        {
            bool isPrize = isInSight || comparison.GuardedMore > 0 || comparison.Weaker <= LeastGain;
            value = GetValue(isPrize ? comparison.Stronger : comparison.Weaker);
        }

        if (value != Value)
        {
            Value = value;
            ShowValue();
        }
    }

    /// <summary>How far the crowd runs until it is ahead of the gate, in metres.</summary>
    private float GetWayToLane(IPlayer player)
    {
        float distance = MathF.Abs(WorldPosition.X - player.GetPlayerRunnerController().Object.WorldPosition.X);
        return PlayerRunnerController.MetresPerMetreAside * MathF.Max(0, distance - (ColliderSize.X / 2 * Data.scale.X));
    }

    /// <summary>In metres, to the crowd's middle.</summary>
    protected float GetDistance(IPlayer player) => WorldPosition.Z - player.GetPlayerRunnerController().Object.WorldPosition.Z;

    /// <summary>True once it is too late to take the gate: with the crowd's middle for a bad one, with the last warriors for a good one.</summary>
    private bool IsBehind(IPlayer player) => GetDistance(player) <= (Offer < 0 ? 0 : player.GetCrowdController().GetRear());
}
