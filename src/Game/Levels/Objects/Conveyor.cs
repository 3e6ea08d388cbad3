using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>A belt that raises or lowers the player's forward speed and slows steering.</summary>
public sealed class Conveyor : Spawnable<ConveyorSpawnData>, IInteractable
{
    private const float ScrollSpeed = 0.8f;

    private readonly ModelView _view = new();
    private RunnerInfluence _influence = new();

    public Conveyor()
    {
        Layer = Layers.Trigger;
        Components = [new BoxCollider { Size = new(4, 2, 8), Center = new(0, 1, 0) }, _view];
    }

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        bool isForward = Data.ConveyorType == ConveyorType.Forward;
        _view.Model = Assets.Get<Model>(isForward ? "conveyor_forward" : "conveyor_backward");
        var settings = RoadObjectSettings.Current.Conveyor;
        _influence = new()
        {
            ForwardSpeed = isForward ? settings.VerticalSpeedEffect : -settings.VerticalSpeedEffect,
            SidewaysSlowdown = settings.HorizontalSpeedEffect,
        };
    }

    public override void Init() => GetOrAdd<SpawnableMovementController>().Init(Data.spawnableMovementData);

    public void Interact(IPlayer player) => player.GetPlayerRunnerController().AddInfluence(_influence);

    public void Exit(IPlayer player) => player.GetPlayerRunnerController().RemoveInfluence(_influence);

    protected override void Update() => _view.TilingAndOffset = new Vector4(1, 1, 0, (float)(-Time.Game * ScrollSpeed % 1));
}
