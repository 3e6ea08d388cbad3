using System.Numerics;
using Engine;
using Game.Levels;

namespace Game.Modes;

/// <summary>A bed of spikes that peek out as a warning and then thrust. Only the thrust kills.</summary>
public sealed class SpikeObstacle : Spawnable<SpikeObstacleSpawnData>
{
    public const float IndicatorLiftDuration = 0.2f, IndicatorStayDuration = 0.5f, SpikeAttackDuration = 0.3f, SpikeResetDuration = 0.7f;
    public const float Width = 4, Depth = 3;

    private const float HiddenY = -1, WarningY = -0.5f, RaisedY = 1.5f;

    private readonly SceneObject _bed = Traps.CreatePart("dungeon_spike_bed");
    private readonly SceneObject _spikes = Traps.CreatePart("dungeon_spike_row");
    private readonly BoxCollider _collider = new() { Size = new(Width, 2, Depth), Center = new(0, 1, 0), Active = false };

    public SpikeObstacle()
    {
        Layer = Layers.Trap;
        Components = [_collider];
        Children = [_bed, _spikes];
    }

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

    public override void Init() => _spikes.LocalPosition = new Vector3(0, HiddenY, 0);

    public override void OnLevelStarted()
    {
        Sequence.Of(this)
            .Callback(() => IsStriking = true)
            .Append(MoveSpikes(WarningY, IndicatorLiftDuration).Ease(Ease.OutBack))
            .Interval(IndicatorStayDuration)
            .Callback(BeginThrust)
            .Append(MoveSpikes(RaisedY, SpikeAttackDuration).Ease(Ease.InOutBack))
            .Callback(() => _collider.Active = IsStriking = false)
            .Interval(Data.IntervalDelay)
            .Append(MoveSpikes(HiddenY, SpikeResetDuration).Ease(Ease.OutCubic))
            .Delay(Data.StartDelay)
            .Loop();
    }

    protected override void OnContact(Contact contact) => Traps.KillTouchedWarrior(contact, this);

    private Tween MoveSpikes(float height, float seconds) => _spikes.MoveLocalTo(new Vector3(0, height, 0), seconds);

    private void BeginThrust()
    {
        _collider.Active = true;
        if (Traps.IsNearCrowd(this))
        {
            DungeonEffects.Current.Spikes.Play();
        }
    }
}
