using System.Numerics;
using Engine;
using Game.Data;
using Game.Levels;

namespace Game.Modes;

/// <summary>The end of a dungeon's road: wins the level when reached, and shows its keys floating in bubbles.</summary>
public sealed class DungeonFinishPlatform : SceneObject
{
    public const int KeyHolderCount = 10;

    private const int KeysPerRow = 5;
    private const float KeySpacing = 1.7f;

    private readonly List<SceneObject> _keys = [];

    public DungeonFinishPlatform() => Children = [Traps.CreatePart("dungeon_finish"), new SectionStarter(SectionType.LevelEnd) { LocalPosition = new(0, 0, -0.5f) }];

    /// <summary>Named after their models.</summary>
    public IReadOnlyList<SceneObject> Keys => _keys;

    /// <summary>Rare keys come first; keys beyond the holders are paid but not shown.</summary>
    public void Init(KeyRewardValue reward)
    {
        int count = Math.Min(reward.CommonKey + reward.RareKey, KeyHolderCount);
        for (int i = 0; i < count; i++)
        {
            var (row, column) = Math.DivRem(i, KeysPerRow);
            int inRow = Math.Min(KeysPerRow, count - row * KeysPerRow);
            AddKey(i < reward.RareKey ? "key_rare" : "key_common", new Vector3((column - (inRow - 1) / 2f) * KeySpacing, 3.2f + row * KeySpacing, 3.6f));
        }
    }

    private void AddKey(string model, Vector3 position)
    {
        var key = Traps.CreatePart(model);
        key.LocalPosition = new Vector3(0, -0.5f, -0.1f);
        key.LocalScale = new Vector3(0.48f);
        var bubble = Add(new SceneObject
        {
            Name = "Bubble",
            LocalPosition = position,
            LocalScale = new Vector3(1.7f),
            Components = [new ModelView { Model = Assets.Get<Model>("dungeon_bubble"), Tint = Color.FromHex("#C8F4FF").Fade(0.18f) }],
            Children = [key],
        });
        bubble.MoveLocalTo(position + new Vector3(0, 0.25f, 0), 2).Ease(Ease.InOutSine).Delay(MathF.Abs(position.X * 0.2f)).Loop(-1, LoopMode.Yoyo);
        _keys.Add(key);
    }
}
