using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Player;

namespace Game.Levels;

/// <summary>The warriors who wait inside a time machine, each in a capsule.</summary>
internal sealed class TimeMachineCrowd : SceneObject
{
    private const float PlatformHeight = 0.3f, CapsuleHeight = 0.44f, RiseDistance = 2;

    private static readonly Vector3 _warriorScale = new(0.85f);
    private static readonly Color _glassTint = Color.White.Fade(0.3f);

    private readonly Era _era = GameplayRuntimeConfig.CurrentEra;
    private readonly List<SceneObject> _capsules = [];

    /// <summary>Only in the tutorial level, which teaches that XP adds warriors.</summary>
    private readonly Label? _countText;

    public TimeMachineCrowd()
    {
        if (LevelData.Current.IsTutorialLevel())
        {
            Add(WorldLabel.Create(out _countText, new(1.5f, 2.6f, -0.6f), 76));
        }
    }

    public List<Warrior> Warriors { get; } = [];

    public void AddWarrior(int level)
    {
        var warrior = Add(new Warrior { LocalScale = _warriorScale });
        warrior.Setup(level, _era, GameMode.MainGame);
        warrior.WarriorAnimationController.StartIdleAnimation();
        warrior.LocalAngles = new Vector3(0, 180, 0);
        Warriors.Add(warrior);
        var capsule = Add(new SceneObject
        {
            Name = "Capsule",
            Components = [new ModelView { Model = Assets.Get<Model>("capsule") }, new ModelView { Model = Assets.Get<Model>("capsule_glass"), Tint = _glassTint }],
        });
        _capsules.Add(capsule);
        for (int i = 0; i < Warriors.Count; i++)
        {
            var slot = GetSlotPosition(i, Warriors.Count);
            Warriors[i].MoveToLocalPositionInstantly(slot);
            _capsules[i].LocalPosition = slot with { Y = PlatformHeight };
        }

        var position = warrior.LocalPosition;
        warrior.MoveToLocalPositionInstantly(position - new Vector3(0, RiseDistance, 0));
        warrior.MoveToLocalPosition(position, Ease.OutBack, delay: 0.15f, movementSpeed: 4);
        capsule.ScaleTo(1, 0.3f).From(0).Ease(Ease.OutBack.Overshoot(4));
        _countText?.Write($"x{Warriors.Count}");
        if (_countText != null && Warriors.Count > 1)
        {
            RunEffects.Current.LevelUp.Take(capsule.WorldPosition);
        }
    }

    public void SetLevel(int level)
    {
        foreach (var warrior in Warriors)
        {
            warrior.SetLevel(level);
            warrior.Rotate360();
            RunEffects.Current.LevelUp.Take(warrior.WorldPosition);
        }
    }

    private static Vector3 GetSlotPosition(int index, int count)
    {
        int front = Math.Min(count, 3);
        bool isFront = index < front;
        int inRow = isFront ? front : count - front;
        float x = ((isFront ? index : index - front) - (inRow - 1) / 2f) * 0.8f;
        return new Vector3(x, CapsuleHeight, isFront ? -0.35f : 0.4f);
    }
}
