using Engine;
using Game.Core;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// Makes every warrior fire two bullets per shot for the rest of the run, or three where two would hardly be worth the guards, because a time machine
/// stands on the other side.
/// </summary>
public sealed class DoubleShotGate : Spawnable, IInteractable, IUnhittable, IRivalOffer
{
    private const float SignScale = 1.2f; // the gate stands smaller than others, and its sign must be as easy to read
    private const float HalfEntrance = 1.2f; // out of reach from the middle of the road

    private readonly BoxCollider _collider = new() { Size = new(4.6f, 3, 0.5f), Center = new(0, 1.5f, 0) };
    private readonly OfferSign _sign = new();
    private IRivalOffer? _rival;
    private double _nextComparison;

    public DoubleShotGate()
    {
        Layer = Layers.Hittable;
        Components = [_collider, new ModelView { Model = Assets.Get<Model>("gate_special") }];
        Children = [_sign];
        _sign.LocalScale *= SignScale;
        Offer(2);
    }

    /// <summary>Bullets per shot.</summary>
    public int ShotCount { get; private set; }

    public override void Init() { }

    /// <summary>Its guards must not hide what they guard.</summary>
    public override void OnLevelStarted() => _sign.Present();

    public void Interact(IPlayer player)
    {
        player.GetCrowdController().SetShotCount(ShotCount);
        RunFloatingTexts.ShowMilestone(player, $"{ShotCount} shots each!");
        RivalOffers.CloseRivalsOf(this);
        Close();
    }

    bool IRivalOffer.WasHit => false;

    /// <summary>Companions don't shoot more.</summary>
    public float ForeseeGain(PlayerManager player) => player.GetPlayerShooterController().GetShotCountGain(ShotCount);

    public void Expire()
    {
        if (_collider.Active)
        {
            Close();
        }
    }

    protected override void Update()
    {
        if (!_collider.Active || !GameManager.Instance.IsRunning || LevelManager.Instance.CurrentLevel?.Player is not { } player)
        {
            return;
        }

        if (ShotCount == 2 && Time.Game >= _nextComparison && WorldPosition.Z - player.WorldPosition.Z < OfferSign.SightDistance)
        {
            _nextComparison = Time.Game + OfferSign.RefreshInterval;
            StandOut(player);
        }

        _sign.ShowChange(ForeseeGain(player));
        _sign.Mark(isChosen: IsEntered(player, HalfEntrance, ChosenFrame.Distance), isPassed: WorldPosition.Z < player.WorldPosition.Z);
        if (IsEntered(player, HalfEntrance, halfDepth: 0))
        {
            Interact(player);
        }
    }

    private void StandOut(PlayerManager player)
    {
        _rival ??= RivalOffers.FindRivalOf(this);
        if (OfferComparison.Create(this, _rival, player) is { } comparison && comparison.IsUnclear(ForeseeGain(player)))
        {
            Offer(3);
        }
    }

    private void Offer(int shotCount)
    {
        ShotCount = shotCount;
        _sign.ShowOffer("upgrade_fire_rate", $"{shotCount} Shots");
    }

    private void Close()
    {
        _collider.Active = _sign.Active = false;
        this.PlayInteractAnimation(0.3f);
    }
}
