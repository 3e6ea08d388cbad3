using System.Numerics;
using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>Marks a circle when the crowd approaches, and drops a weight on it as the crowd arrives.</summary>
public sealed class Minefield : Spawnable<MinefieldSpawnData>
{
    public const int MaxKillCount = 5;

    /// <summary>The weight's whole animation: it falls, rests and sinks away.</summary>
    private const float AnimationSeconds = 1;
    private const float FallSeconds = AnimationSeconds * 0.55f;
    private const float RestSeconds = 0.15f;
    private const float DropHeight = 22, WeightRadius = 2.9f;

    private readonly SceneObject _indicator = Traps.CreatePart("dungeon_danger_ring");
    private readonly SceneObject _indicatorFill = Traps.CreateDangerFill();
    private readonly SceneObject _weight = Traps.CreatePart("dungeon_weight");
    private readonly SphereCollider _impactCollider = new();
    private readonly CrowdTrigger _approachTrigger;
    private readonly CrowdTrigger _impactTrigger;
    private readonly Action _release, _land, _endImpact, _hideIndicator, _hideWeight;

    public Minefield()
    {
        _approachTrigger = new CrowdTrigger(new BoxCollider { Size = new(14, 4, 0.5f), Center = new(0, 2, 0) }, Interact);
        _impactTrigger = new CrowdTrigger(_impactCollider, Impact) { Active = false };
        _indicator.Add(_indicatorFill);
        _release = Release;
        _land = Land;
        _endImpact = () => _impactTrigger.Active = false;
        _hideIndicator = () => _indicator.Active = false;
        _hideWeight = () => _weight.Active = false;
        Children = [Traps.CreatePart("dungeon_mine_plate"), _indicator, _weight, _approachTrigger, _impactTrigger];
    }

    public float Radius => Data.ExplosiveRadius;

    /// <summary>True while the danger circle shows.</summary>
    public bool IsTriggered => _indicator.Active;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _indicator.LocalScale = new Vector3(Radius, 1, Radius);
        _weight.LocalScale = new Vector3(Radius / WeightRadius);
        _impactCollider.Radius = Radius;
        _approachTrigger.WorldPosition = WorldPosition with { X = 0, Z = WorldPosition.Z - Data.TriggerDistance };
    }

    public override void Init()
    {
        _indicator.Active = false;
        _weight.Active = false;
        _indicatorFill.LocalScale = Vector3.UnitY;
    }

    public void Interact(IPlayer player)
    {
        _approachTrigger.Active = false;
        _indicator.Active = true;
        _indicator.ScaleTo(_indicator.LocalScale, 0.5f).From(Vector3.UnitY).Ease(Ease.OutBack.Overshoot(3));
        float wait = Aim(player.GetPlayerRunnerController());
        _indicatorFill.ScaleTo(Vector3.One, wait + AnimationSeconds).Ease(Ease.InSine).OnComplete(_hideIndicator);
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
    public void Impact(IPlayer player) => Traps.KillClosestWarriors(player, WorldPosition, MathF.BitDecrement(Radius), MaxKillCount, this);

    /// <summary>Moves the field into the runner's path, and further ahead if the runner is too close for a warning.</summary>
    /// <returns>Seconds until the weight is released.</returns>
    private float Aim(PlayerRunnerController runner)
    {
        var position = runner.Object.WorldPosition;
        if (Data.AlignWithPlayerX)
        {
            WorldPosition = WorldPosition with { X = position.X };
        }

        float speed = MathF.Max(runner.PlayerMovementSettings.data.playerSpeed, 0.1f);
        float wait = (WorldPosition.Z - position.Z) / speed - AnimationSeconds + Data.ExplosionDelay;
        if (wait >= AnimationSeconds)
        {
            return wait;
        }

        WorldPosition = position + new Vector3(0, 0, speed * AnimationSeconds);
        return 0;
    }

    private void Release()
    {
        _weight.Active = true;
        DungeonEffects.Current.Fall.Play();
    }

    private void Land()
    {
        _impactTrigger.Active = true;
        DungeonEffects.Current.PlayImpact(WorldPosition, Radius);
        RunSounds.Current.BossLanded.Play();
    }
}
