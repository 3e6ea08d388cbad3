using System.Numerics;
using Engine;
using Game.Levels;

namespace Game.Modes;

/// <summary>A hammer that swings down from one side and kills the warriors closest to where it lands.</summary>
public sealed class HammerObstacle : Spawnable
{
    public const float CycleSeconds = DownSeconds + UpSeconds;
    public const float HitRadius = 2.5f;
    public const int MaximumKillCount = 3;

    private const float DownSeconds = 0.45f, UpSeconds = 1, DeadlySeconds = 0.27f, HandleLength = 5.5f;
    private static readonly Vector3 _offset = new(8, 1.5f, 0);

    private readonly SceneObject _hammer = Traps.CreatePart("dungeon_hammer");
    private readonly SceneObject _mount = Traps.CreatePart("dungeon_hammer_mount");
    private readonly SceneObject _marker = Traps.CreatePart("dungeon_danger_ring");
    private readonly SceneObject _markerFill = Traps.CreateDangerFill();
    private readonly CrowdTrigger _hitTrigger;
    private Sequence _swing;
    private Sequence _impactTimer;

    public HammerObstacle()
    {
        _hitTrigger = new CrowdTrigger(new SphereCollider { Radius = HitRadius }, Interact) { Active = false };
        _marker.Add(_markerFill);
        Children = [_hammer, _mount, _marker, _hitTrigger];
    }

    public Vector3 HitPosition => _hitTrigger.WorldPosition;

    /// <summary>Snaps to the record's side of the road, with the local X axis pointing up and Y across the road.</summary>
    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        int side = ((HammerObstacleSpawnData)spawnData).HammerObstacleType == HammerObstacleType.Right ? 1 : -1;
        WorldPosition = new Vector3(side * _offset.X, _offset.Y, WorldPosition.Z);
        LocalAngles = new Vector3(0, side > 0 ? 0 : -180, 90);
        _mount.LocalAngles = _marker.LocalAngles = new Vector3(0, 0, -90);
        _marker.LocalPosition = _hitTrigger.LocalPosition = new Vector3(-_offset.Y, HandleLength, 0);
        _marker.LocalScale = new Vector3(HitRadius, 1, HitRadius);
    }

    public override void Init() => _markerFill.LocalScale = Vector3.One;

    public override void OnLevelStarted()
    {
        _swing = Sequence.Of(this)
            .Append(_hammer.RotateTo(new Vector3(0, 0, 90), DownSeconds).Ease(Ease.OutBounce))
            .Append(_hammer.RotateTo(Vector3.Zero, UpSeconds).Ease(Ease.OutCubic))
            .Join(_markerFill.ScaleTo(Vector3.One, UpSeconds).From(Vector3.UnitY).Ease(Ease.InSine))
            .Loop();
        _impactTimer = Sequence.Of(this)
            .Callback(() => _hitTrigger.Active = true)
            .Interval(DeadlySeconds * 0.6f)
            .Callback(PlayImpact)
            .Interval(DeadlySeconds * 0.4f)
            .Callback(() => _hitTrigger.Active = false)
            .Interval(CycleSeconds - DeadlySeconds)
            .Loop();
    }

    public override void OnLevelCompleted(bool status)
    {
        _swing.Kill();
        _impactTimer.Kill();
        _hitTrigger.Active = false;
    }

    public void Interact(IPlayer player) => Traps.KillClosestWarriors(player, HitPosition, HitRadius, MaximumKillCount, this);

    private void PlayImpact()
    {
        if (!Traps.IsNearCrowd(this))
        {
            return;
        }

        var rng = Rng.Shared;
        _marker.Punch(TransformChannel.Scale, new Vector3(rng.Range(0.2f, 0.5f), 0, rng.Range(0.2f, 0.5f)), 0.4f, vibrato: 10);
        _markerFill.Punch(TransformChannel.Rotation, new Vector3(0, rng.Range(5, 15) * (rng.NextFloat() > 0.5f ? -1 : 1), 0), 0.4f, vibrato: 10);
        DungeonEffects.Current.PlayImpact(HitPosition, HitRadius);
        DungeonEffects.Current.Hammer.Play();
    }
}
