using System.Numerics;
using Engine;
using Game.Player;

namespace Game.Levels.Screens;

/// <summary>An animated warrior or boss of an era, seen from the front.</summary>
public sealed class EraPortrait : Element
{
    private readonly ModelView _view = new();
    private readonly Animator _animator = new();

    /// <param name="modelHeight">In metres; the camera is placed so that a model this high fills the picture.</param>
    public EraPortrait(Vector2 size, float modelHeight = 1.62f)
    {
        Size = size;
        var stage = new ModelStage
        {
            Resolution = size,
            Camera = { LocalPosition = new Vector3(0, 0.76f, -3.05f) * modelHeight, LocalAngles = new(4, 0, 0), FieldOfView = 22 },
            Children = { new SceneObject { LocalAngles = new(0, 196, 0), Components = [_view, _animator] } },
        };
        Children = [new StageImage { Stage = stage, Anchor = Anchor.Fill, HitTest = HitTestMode.None }, stage];
    }

    public void Show(string model, string clip, Color tint, WeaponDefinition? weapon = null)
    {
        _view.Model = Assets.Get<Model>(model);
        _view.Tint = tint;
        _view.Attachments.Clear();
        weapon?.AttachTo(_view);
        _animator.Play(clip);
    }
}
