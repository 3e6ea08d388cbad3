using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>
/// A belt that raises or lowers the player's forward speed, and so the time to shoot at what stands behind it. It slows steering.
/// </summary>
public sealed class Conveyor : Spawnable, IInteractable
{
    private const float ScrollSpeed = 0.8f;

    private readonly ModelView _view = new();
    private readonly Label _amount, _shots;
    private readonly Canvas[] _texts;
    private ConveyorSpawnData _data = new();
    private RunnerInfluence _influence = new();

    public Conveyor()
    {
        Layer = Layers.Trigger;
        Components = [new BoxCollider { Size = new(4, 2, 8), Center = new(0, 1, 0) }, _view];
        _texts =
        [
            WorldLabel.Create(out _amount, new Vector3(0, 1.5f, 2.7f), 110, tilt: 45, width: 380), // at the far end, or what stands before the belt hides it
            WorldLabel.Create(out _shots, new Vector3(0, 0.7f, 1.9f), 110, tilt: 45, width: 380),
        ];
        Children = [.. _texts];
    }

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _data = (ConveyorSpawnData)spawnData;
        bool isForward = _data.ConveyorType == ConveyorType.Forward;
        _view.Model = Assets.Get<Model>(isForward ? "conveyor_forward" : "conveyor_backward");
        (_amount.Text, _shots.Text) = (isForward ? "Fewer" : "More", "shots");
        _amount.Color = _shots.Color = isForward ? RunFloatingTexts.Loss.Color : RunFloatingTexts.Gain.Color;
        var settings = RoadObjectSettings.Current.Conveyor;
        _influence = new()
        {
            ForwardSpeed = isForward ? settings.VerticalSpeedEffect : -settings.VerticalSpeedEffect,
            SidewaysSlowdown = settings.HorizontalSpeedEffect,
        };
    }

    public override void Init() => GetOrAdd<SpawnableMovementController>().Init(_data.spawnableMovementData);

    public void Interact(IPlayer player) => player.GetPlayerRunnerController().AddInfluence(_influence);

    public void Exit(IPlayer player) => player.GetPlayerRunnerController().RemoveInfluence(_influence);

    protected override void Update()
    {
        _view.TilingAndOffset = new Vector4(1, 1, 0, (float)(-Time.Game * ScrollSpeed % 1));
        foreach (var text in _texts)
        {
            text.IsInFront = RoadSign.IsReadable(text) && LevelManager.Instance.CurrentLevel?.Player is { } player && text.WorldPosition.Z > player.WorldPosition.Z;
        }
    }
}
