using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>A belt that raises or lowers the player's forward speed and slows steering.</summary>
public sealed class Conveyor : Spawnable<ConveyorSpawnData>, IInteractable
{
    private const float ScrollSpeed = 0.8f;

    private readonly ModelView _view = new();

    public Conveyor()
    {
        Layer = Layers.Trigger;
        Components = [new BoxCollider { Size = new(4, 2, 8), Center = new(0, 1, 0) }, _view];
    }

    private bool IsForward => Data.ConveyorType == ConveyorType.Forward;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _view.Model = Assets.Get<Model>(IsForward ? "conveyor_forward" : "conveyor_backward");
    }

    public void Interact(IPlayer player)
    {
        var runner = player.GetPlayerRunnerController();
        var settings = RoadObjectSettings.Current.Conveyor;
        runner.PlayerVerticalSpeed += IsForward ? settings.VerticalSpeedEffect : -settings.VerticalSpeedEffect;
        runner.PlayerHorizontalSpeed = MathF.Max(0, runner.PlayerHorizontalSpeed - settings.HorizontalSpeedEffect); // below 0, steering would be reversed
    }

    /// <summary>Also ends the effect of any other belt that the crowd is on.</summary>
    public void Exit(IPlayer player) => player.GetPlayerRunnerController().SetToDefault();

    protected override void Update() => _view.TilingAndOffset = new Vector4(1, 1, 0, (float)(-Time.Game * ScrollSpeed % 1));
}
