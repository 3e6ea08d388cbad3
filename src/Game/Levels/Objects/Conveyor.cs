using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>A belt that raises or lowers the player's forward speed and slows steering.</summary>
public sealed class Conveyor : Spawnable, IInteractable
{
    private const float ScrollSpeed = 0.8f;

    private readonly ModelView _view = new();
    private ConveyorSpawnData _data = new();
    private bool _isPlayerOnCollider;

    public Conveyor()
    {
        Layer = Layers.Trigger;
        Components = [new BoxCollider { Size = new(4, 2, 8), Center = new(0, 1, 0) }, _view];
    }

    private float Sign => _data.ConveyorType == ConveyorType.Forward ? 1 : -1;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _data = (ConveyorSpawnData)spawnData;
        _view.Model = Assets.Get<Model>(_data.ConveyorType == ConveyorType.Forward ? "conveyor_forward" : "conveyor_backward");
    }

    public override void Init() => GetOrAdd<SpawnableMovementController>().Init(_data.spawnableMovementData);

    public void Interact(IPlayer player)
    {
        if (_isPlayerOnCollider)
        {
            return;
        }

        _isPlayerOnCollider = true;
        var runner = player.GetPlayerRunnerController();
        var settings = RoadObjectSettings.Instance.Conveyor;
        runner.PlayerVerticalSpeed += Sign * settings.VerticalSpeedEffect;
        runner.PlayerHorizontalSpeed -= settings.HorizontalSpeedEffect;
    }

    public void Exit(IPlayer player)
    {
        if (_isPlayerOnCollider)
        {
            _isPlayerOnCollider = false;
            player.GetPlayerRunnerController().SetToDefault();
        }
    }

    protected override void Update() => _view.TilingAndOffset = new Vector4(1, 1, 0, (float)(-Time.Game * ScrollSpeed % 1));
}
