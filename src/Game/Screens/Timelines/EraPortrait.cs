using System.Numerics;
using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Screens;

/// <summary>Animated warriors of an era, or its boss, seen from the front.</summary>
public sealed class EraPortrait : Element
{
    private const float Spacing = 0.85f;

    private static readonly Color _lockedTint = new(0.14f, 0.16f, 0.32f);

    private readonly List<ModelView> _figures = [];

    /// <param name="modelHeight">In metres; the camera is placed so that a model this high fills the picture.</param>
    /// <param name="figureCount">They stand side by side.</param>
    public EraPortrait(Vector2 size, float modelHeight = 1.62f, int figureCount = 1)
    {
        Size = size;
        var stage = new ModelStage
        {
            Resolution = size,
            Camera = { LocalPosition = new Vector3(0, 0.76f, -3.05f) * modelHeight, LocalAngles = new(4, 0, 0), FieldOfView = 22 },
        };
        for (int i = 0; i < figureCount; i++)
        {
            var view = new ModelView();
            _figures.Add(view);
            stage.Add(new SceneObject { LocalPosition = new((i - (figureCount - 1) / 2f) * Spacing, 0, 0), LocalAngles = new(0, 196, 0), Components = [view, new Animator()] });
        }

        Children = [new StageImage { Stage = stage, Anchor = Anchor.Fill, HitTest = HitTestMode.None }, stage];
    }

    /// <summary>The weakest and the strongest, without weapons and colours while the era is locked.</summary>
    public void ShowWarriors(EraTheme theme, bool isLocked = false)
    {
        for (int figure = 0; figure < _figures.Count; figure++)
        {
            int index = figure * (theme.Warriors.Count - 1);
            Show(theme.Warriors[index], isLocked ? _lockedTint : Color.White, isLocked ? null : theme.Weapons.ElementAtOrDefault(index), figure);
        }
    }

    /// <param name="figure">Counts from the left.</param>
    public void Show(string model, Color tint, WeaponDefinition? weapon = null, int figure = 0)
    {
        var view = _figures[figure];
        view.Model = Assets.Get<Model>(model);
        view.Tint = tint;
        view.Attachments.Clear();
        weapon?.AttachTo(view);
        view.Object.Get<Animator>().Play("idle");
    }
}
