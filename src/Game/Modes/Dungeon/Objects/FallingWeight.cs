using System.Numerics;
using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>Marks a circle and drops a weight on it.</summary>
public sealed class FallingWeight : SceneObject, IThreat
{
    /// <summary>The weight's whole animation: it falls, rests and sinks away.</summary>
    public const float AnimationSeconds = 1;

    private const float FallSeconds = AnimationSeconds * 0.55f;
    private const float RestSeconds = 0.15f;
    private const float DropHeight = 22, WeightRadius = 2.9f;

    private readonly SceneObject _target = Traps.CreateTarget();
    private readonly SceneObject _indicator = Traps.CreatePart("dungeon_danger_ring");
    private readonly SceneObject _indicatorFill = Traps.CreateDangerFill();
    private readonly SceneObject _weight = Traps.CreatePart("dungeon_weight");
    private readonly SphereCollider _impactCollider = new();
    private readonly CrowdTrigger _impactTrigger;
    private readonly Action _release, _land, _endImpact, _hideIndicator, _hideWeight;
    private readonly int _maxVictims;

    /// <param name="maxVictims">How many warriors it kills at most.</param>
    public FallingWeight(int maxVictims)
    {
        _maxVictims = maxVictims;
        _impactTrigger = new CrowdTrigger(_impactCollider, Impact) { Active = false };
        _indicator.Add(_indicatorFill);
        _release = Release;
        _land = Land;
        _endImpact = () => _impactTrigger.Active = false;
        _hideIndicator = () => _indicator.Active = _target.Active = false;
        _hideWeight = () => _weight.Active = false;
        _indicator.Active = _target.Active = _weight.Active = false;
        Children = [_target, _indicator, _weight, _impactTrigger];
    }

    string IThreat.Advice => "falling weights: leave the red circle";

    public float Radius { get; set; }

    /// <summary>True while the danger circle shows.</summary>
    public bool IsTriggered => _indicator.Active;

    /// <summary>Shows from afar where the weight will fall.</summary>
    public void ShowTarget()
    {
        _target.LocalScale = new Vector3(Radius, 1, Radius);
        _target.Active = true;
    }

    /// <param name="wait">In seconds, until the weight is released.</param>
    public void Drop(float wait)
    {
        ShowTarget();
        _indicator.Active = true;
        _indicator.ScaleTo(_target.LocalScale, 0.5f).From(Vector3.UnitY).Ease(Ease.OutBack.Overshoot(3));
        _indicatorFill.LocalScale = Vector3.UnitY;
        _indicatorFill.ScaleTo(Vector3.One, wait + AnimationSeconds).Ease(Ease.InSine).OnComplete(_hideIndicator);
        _impactCollider.Radius = Radius;
        _weight.LocalScale = new Vector3(Radius / WeightRadius);
        _weight.LocalPosition = new Vector3(0, DropHeight, 0);
        Sequence.Of(this)
            .Interval(wait)
            .Callback(_release)
            .Append(_weight.MoveLocalTo(Vector3.Zero, FallSeconds).Ease(Ease.InQuad))
            .Callback(_land)
            .Interval(RestSeconds)
            .Callback(_endImpact)
            .Append(_weight.ScaleTo(0, AnimationSeconds - FallSeconds - RestSeconds).Ease(Ease.InBack))
            .OnComplete(_hideWeight);
    }

    /// <summary>A warrior exactly on the circle survives.</summary>
    private void Impact(IPlayer player) => Traps.KillClosestWarriors(player, WorldPosition, MathF.BitDecrement(Radius), _maxVictims, this);

    private void Release()
    {
        _weight.Active = true;
        DungeonEffects.Current.Fall.Play();
    }

    private void Land()
    {
        _impactTrigger.Active = true;
        DungeonEffects.Current.PlayImpact(WorldPosition, Radius, shake: 0.35f);
        RunSounds.Current.BossLanded.Play();
    }
}
