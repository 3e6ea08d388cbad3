using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>The ice around a frozen key: whole until the first hit, then shards.</summary>
public sealed class IceBlock : SceneObject
{
    private const int ShardCount = 8;

    private static readonly Vector3 _center = new(0, 1.3f, 0);

    private readonly ModelView _whole = new() { Model = Assets.Get<Model>("ice_chunk"), Tint = Color.White.Fade(0.35f) };
    private readonly SceneObject _shards = new() { Name = "Shards", Active = false, LocalPosition = _center };
    private readonly Tween[] _jolts = new Tween[ShardCount];

    public IceBlock()
    {
        Components = [_whole];
        Children = [_shards];
        for (int i = 0; i < ShardCount; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / ShardCount);
            _shards.Add(new SceneObject
            {
                LocalPosition = new Vector3(0.8f * sin, i % 2 - 0.55f, 0.8f * cos),
                LocalAngles = new Vector3(15 * cos, 70 * i, -15 * sin),
                Components = [new ModelView { Model = Assets.Get<Model>("ice_shard"), Tint = Color.White.Fade(0.4f) }],
            });
        }
    }

    public void Crack()
    {
        _whole.Active = false;
        _shards.Active = true;
    }

    /// <summary>Pushes the shards outwards for a moment.</summary>
    public void Jolt()
    {
        for (int i = 0; i < ShardCount; i++)
        {
            _jolts[i].Complete();
            var shard = _shards.Children[i];
            _jolts[i] = shard.Punch(TransformChannel.Position, Vector3.Normalize(shard.LocalPosition) * 0.25f, 0.4f, vibrato: 1).Ease(Ease.OutExpo);
        }
    }
}
