using System.Numerics;
using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>Marks a circle when the crowd approaches, and drops a weight on it as the crowd arrives.</summary>
public sealed class Minefield : Spawnable
{
    public const int MaxKillCount = 5;

    private readonly FallingWeight _weight = new(MaxKillCount);
    private readonly CrowdTrigger _approachTrigger;
    private MinefieldSpawnData _data = new();

    public Minefield()
    {
        _approachTrigger = new CrowdTrigger(new BoxCollider { Size = new(14, 4, 0.5f), Center = new(0, 2, 0) }, Interact);
        Children = [Traps.CreatePart("dungeon_mine_plate"), _weight, _approachTrigger];
    }

    public float Radius => _data.ExplosiveRadius;

    /// <inheritdoc cref="FallingWeight.IsTriggered"/>
    public bool IsTriggered => _weight.IsTriggered;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _data = (MinefieldSpawnData)spawnData;
        _weight.Radius = Radius;
        _approachTrigger.WorldPosition = WorldPosition with { X = 0, Z = WorldPosition.Z - _data.TriggerDistance };
    }

    public override void Init() => _weight.ShowTarget();

    public void Interact(IPlayer player)
    {
        _approachTrigger.Active = false;
        _weight.Drop(Aim(player.GetPlayerRunnerController()));
    }

    /// <summary>Moves the field into the runner's path, and further ahead if the runner is too close for a warning.</summary>
    /// <returns>Seconds until the weight is released.</returns>
    private float Aim(PlayerRunnerController runner)
    {
        var position = runner.Object.WorldPosition;
        if (_data.AlignWithPlayerX)
        {
            WorldPosition = WorldPosition with { X = position.X };
        }

        float speed = MathF.Max(runner.PlayerMovementSettings.data.playerSpeed, 0.1f);
        float wait = (WorldPosition.Z - position.Z) / speed - FallingWeight.AnimationSeconds + _data.ExplosionDelay;
        if (wait >= FallingWeight.AnimationSeconds)
        {
            return wait;
        }

        WorldPosition = position + new Vector3(0, 0, speed * FallingWeight.AnimationSeconds);
        return 0;
    }
}
