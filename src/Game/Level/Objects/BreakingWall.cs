using System.Numerics;
using Engine;

namespace Game;

/// <summary>Bricks or planks that fall off one by one as their lock is shot, the last ones with the last hit.</summary>
public sealed class BreakingWall : SceneObject
{
    private const float Width = 4.4f;
    private const float Height = 2.8f;

    private readonly List<SceneObject> _activeParts = [];
    private readonly float _thresholdForEachPart;
    private int _removedPartCount;

    public BreakingWall(LockedGateType type)
    {
        var model = Assets.Get<Model>(type == LockedGateType.Brick ? "wall_brick" : "wall_plank");
        var size = model.Bounds.Size;
        int columns = Math.Max(1, (int)(Width / size.X));
        int rows = Math.Max(1, (int)(Height / size.Y));
        for (int i = 0; i < columns * rows; i++)
        {
            float joint = columns > 1 ? (i / columns % 2 - 0.5f) * size.X / 4 : 0;
            var place = new Vector3((i % columns - (columns - 1) / 2f) * size.X + joint, i / columns * size.Y, -0.35f);
            var part = new SceneObject { Name = "Part", LocalPosition = place, Components = [new ModelView { Model = model }, new LooseBody { Kinematic = true }] };
            Add(part);
            _activeParts.Add(part);
        }

        // From the middle outwards, but not in a fixed order.
        var middle = new Vector3(0, 1.4f, 0);
        var order = _activeParts.ToDictionary(part => part, part => Vector3.DistanceSquared(part.LocalPosition, middle) + 3 * Dice.Shared.Unit());
        _activeParts.Sort((a, b) => order[a].CompareTo(order[b]));
        _thresholdForEachPart = (1 + Dice.Shared.Between(0.2f, 0.4f)) / _activeParts.Count;
    }

    /// <param name="share">What is left of the lock, from 1 to 0.</param>
    public void ShowHealth(float share)
    {
        bool isAll = share <= 0;
        while (_removedPartCount < _activeParts.Count && (isAll || _thresholdForEachPart * _removedPartCount < 1 - share))
        {
            ThrowOff(_activeParts[_removedPartCount++], isAll);
        }
    }

    private static void ThrowOff(SceneObject part, bool isAll)
    {
        var body = part.Get<LooseBody>();
        body.Kinematic = false;
        var way = Dice.Shared.InSphere();
        body.Push(way * (10 + Dice.Shared.Below(5)) * 0.5f + new Vector3(0, 2, -3));
        body.Spin = Dice.Shared.InSphere() * 500;
        part.ScaleTo(0, isAll ? 0.2f : 0.3f).Delay(isAll ? 0.2f : 0.5f).Ease(Ease.InBack.Overshoot(3));
    }
}
