using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Levels;

/// <summary>The gate at the end of the road, leading to the next era or timeline.</summary>
public sealed class LevelEndEraGate : SceneObject
{
    private const float GateZ = 6;
    private const float HardEraFloorScale = 1.4f;
    private const float GuardScale = 1.5f;
    private const float GuardX = 2.4f;
    private const float GuardZ = -1;
    private const int GuardLevel = 3;

    private readonly ModelView _view = new();
    private readonly SceneObject _floor;
    private readonly SceneObject _vortex;
    private readonly Label _eraNameText;

    public LevelEndEraGate()
    {
        var sign = WorldLabel.Create(out _eraNameText, new Vector3(0, 6.6f, -0.95f), 100);
        sign.YieldsToNearer = false;
        LocalPosition = new Vector3(0, 0, GateZ);
        Components = [_view];
        Children =
        [
            _floor = new SceneObject
            {
                Name = "Floor",
                Components = [new ModelView { Model = Assets.Get<Model>("era_gate_floor") }],
            },
            _vortex = new SceneObject
            {
                Name = "Vortex", LocalPosition = new Vector3(0, 2.5f, 0.4f), LocalScale = new Vector3(0.9f),
                Components = [new ModelView { Model = Assets.Get<Model>("portal") }],
            },
            sign,
        ];
    }

    /// <param name="next">The next era; null at the end of a timeline.</param>
    public void Setup(Era? next)
    {
        _eraNameText.Text = next?.EraName ?? "NEW TIMELINE";
        _view.Model = Assets.Get<Model>(next?.Theme.Gate ?? "timeline_gate");
        if (next == null)
        {
            return;
        }

        bool isHard = next.EraDifficulty.DifficultyType == EraDifficultyType.Hard;
        _floor.LocalScale = new Vector3(isHard ? HardEraFloorScale : 1);

        // The guards are a preview: plain models of the next era, without warrior logic.
        var guard = next.WarriorTypeData.GetWarriorType(GuardLevel - 1);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            var animator = new Animator();
            var view = new ModelView { Model = Assets.Get<Model>(guard.Model), Tint = guard.Skin, ShadowRadius = 0.5f };
            guard.WeaponDefinition.AttachTo(view);
            Add(new SceneObject
            {
                Name = "Guard",
                LocalPosition = new Vector3(side * GuardX, 0, GuardZ),
                LocalAngles = new Vector3(0, 180, 0),
                LocalScale = new Vector3(GuardScale),
                Components = [view, animator],
            });
            animator.Play("idle");
            if (isHard)
            {
                Add(new SceneObject
                {
                    Name = "Fire pit",
                    LocalPosition = new Vector3(side * (GuardX + 2), 0, GuardZ - 2.5f),
                    Components = [new ModelView { Model = Assets.Get<Model>("fire_pit") }],
                });
            }
        }
    }

    protected override void OnEnabled() => _vortex.RotateBy(new Vector3(0, 0, 360), 6).Ease(Ease.Linear).Loop(-1, LoopMode.Incremental);

    protected override void OnDisabled() => Tween.KillAll(_vortex);
}
