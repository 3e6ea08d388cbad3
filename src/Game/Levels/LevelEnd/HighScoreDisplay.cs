using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>Marks the deepest wall layer reached so far. Once the crowd has got there, the marker runs along.</summary>
public sealed class HighScoreDisplay : SceneObject, IInteractable
{
    /// <summary>Beside the road, where it covers no block's number.</summary>
    private const float SignX = -6.6f;

    private readonly BoxCollider _collider = new() { Size = new(12, 3, 0.5f), Center = new(0, 1.5f, 0) };

    public HighScoreDisplay()
    {
        var sign = WorldLabel.Create(out var label, new Vector3(0, 2.6f, -0.2f), 70);
        sign.YieldsToNearer = false;
        label.Text = "BEST";
        Layer = Layers.Trigger;
        Components = [_collider];
        Children =
        [
            new SceneObject
            {
                LocalPosition = new(SignX, 0, 0),
                Components = [new ModelView { Model = Assets.Get<Model>("high_score") }],
                Children = [sign],
            },
        ];
    }

    public void Interact(IPlayer player)
    {
        _collider.Active = false;
        Run(Follow(player.GetPlayerRunnerController()));
    }

    private IEnumerator<Wait> Follow(PlayerRunnerController runner)
    {
        float distance = WorldPosition.Z - runner.Object.WorldPosition.Z;
        float step = runner.PlayerVerticalSpeed * Host.FixedSeconds;
        while (true)
        {
            yield return Wait.FixedStep;
            var position = WorldPosition;
            float offset = runner.Object.WorldPosition.Z + distance - position.Z;
            WorldPosition = position with { Z = position.Z + Math.Clamp(offset, -step, step) };
        }
    }
}
