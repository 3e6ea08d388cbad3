using System.Numerics;
using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>
/// A bed that glows as a warning, until its spikes peek out and thrust. Only the thrust kills: half of the crowd's warriors at most, and
/// their companions only when they are alone.
/// </summary>
public sealed class SpikeObstacle : Spawnable, IThreat
{
    public const float IndicatorLiftDuration = 0.2f, IndicatorStayDuration = 0.5f, SpikeAttackDuration = 0.3f, SpikeResetDuration = 0.7f;
    public const float Width = 4, Depth = 3;

    /// <summary>From the first glow to the thrust: time to see it and to lead a crowd from one half of the road to the other.</summary>
    public const float WarningSeconds = 1.4f;

    private const float HiddenY = -1, WarningY = -0.5f, RaisedY = 1.5f;

    private readonly SceneObject _bed = Traps.CreatePart("dungeon_spike_bed");
    private readonly SceneObject _spikes = Traps.CreatePart("dungeon_spike_row");
    private readonly BoxCollider _collider = new() { Size = new(Width, 2, Depth), Center = new(0, 1, 0), Active = false };
    private SpikeObstacleSpawnData _data = new();
    private bool _isArmed;
    private int? _victimsLeft;

    public SpikeObstacle()
    {
        Layer = Layers.Trap;
        Components = [_collider];
        Children = [_bed, _spikes];
    }

    string IThreat.Advice => "spikes: keep off the red floor";

    /// <summary>True from the warning to the end of the thrust; the bed glows meanwhile.</summary>
    public bool IsStriking
    {
        get;
        private set
        {
            field = value;
            _bed.Get<ModelView>().Overlay = value ? new Color(1, 0.1f, 0.1f, 0.75f) : Color.Clear;
        }
    }

    /// <summary>A second bed that starts half a cycle later alternates with this one.</summary>
    public static float GetCycleSeconds(float intervalDelay) =>
        IndicatorLiftDuration + IndicatorStayDuration + SpikeAttackDuration + intervalDelay + SpikeResetDuration;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _data = (SpikeObstacleSpawnData)spawnData;
    }

    public override void Init() => _spikes.LocalPosition = new Vector3(0, HiddenY, 0);

    public override void OnLevelStarted()
    {
        const float WarnedBefore = WarningSeconds - IndicatorLiftDuration - IndicatorStayDuration;
        float cycle = GetCycleSeconds(_data.IntervalDelay);
        _isArmed = true;
        Sequence.Of(this)
            .Callback(() => IsStriking = true)
            .Interval(MathF.Min(cycle, WarningSeconds + SpikeAttackDuration))
            .Callback(() => IsStriking = false)
            .Interval(MathF.Max(0, cycle - WarningSeconds - SpikeAttackDuration))
            .Delay((_data.StartDelay - WarnedBefore + cycle) % cycle)
            .Loop();
        Sequence.Of(this)
            .Append(MoveSpikes(WarningY, IndicatorLiftDuration).Ease(Ease.OutBack))
            .Interval(IndicatorStayDuration)
            .Callback(BeginThrust)
            .Append(MoveSpikes(RaisedY, SpikeAttackDuration).Ease(Ease.InOutBack))
            .Callback(() => _collider.Active = false)
            .Append(MoveSpikes(HiddenY, SpikeResetDuration).Ease(Ease.OutCubic))
            .Interval(_data.IntervalDelay) // hidden, because raised spikes look deadly
            .Delay(_data.StartDelay)
            .Loop();
    }

    /// <summary>The spikes keep moving, but can no longer kill a crowd that has already won.</summary>
    public override void OnLevelCompleted(bool status) => _collider.Active = _isArmed = false;

    protected override void OnContact(Contact contact)
    {
        if (contact.Is<WarriorBase>(out var warrior) && (warrior.Parent is not CrowdController crowd || Hurts(warrior, crowd)))
        {
            warrior.Hit(HitInfo.Lethal(this));
        }
    }

    private bool Hurts(WarriorBase member, CrowdController crowd)
    {
        if (member is EliteWarrior)
        {
            return crowd.Warriors.Count == 0;
        }

        _victimsLeft ??= (crowd.Warriors.Count + 1) / 2;
        return _victimsLeft-- > 0;
    }

    private Tween MoveSpikes(float height, float seconds) => _spikes.MoveLocalTo(new Vector3(0, height, 0), seconds);

    private void BeginThrust()
    {
        _collider.Active = _isArmed;
        _victimsLeft = null;
        if (_isArmed && Traps.IsNearCrowd(this))
        {
            DungeonEffects.Current.Spikes.Play();
        }
    }
}
