/*
 * Draws an era as a framed card with a 3D warrior in it. The constructor builds the layout once,
 * scaled from the card's size, along with a small stage that the StageImage displays. Show then
 * fills in an era; it sets each part that depends on the state both ways, so a card can be shown
 * again and keeps nothing of the last era.
 */
using Engine;
using Game.Data;
using Game.Levels;

namespace Game.Ui;

/// <summary>A card that shows an era with one of its warriors, as completed, current or locked.</summary>
public sealed class EraCard : Kit.Panel
{
    private static readonly Color _lockedTint = new(0.13f, 0.13f, 0.17f);

    private readonly Kit.Text _number, _name;
    private readonly Kit.Icon _lock, _tick;
    /// <summary>
    /// The view and the animator sit inside the stage and are kept here so that Show can swap the
    /// model and the animation without rebuilding it.
    /// </summary>
    private readonly ModelView _view = new();
    private readonly Animator _animator = new();

    public EraCard(float width, float height)
        : base("frame_grey")
    {
        Size = new(width, height);
        // The name strip and the warrior picture share the height: 336 gives about 43.7 and 241.9,
        // the latter rounded to 242 for the stage's resolution.
        float band = height * 0.13f, imageHeight = height * 0.72f;
        var stage = new ModelStage
        {
            Resolution = new(MathF.Round(width), MathF.Round(imageHeight)),
            Camera = { LocalPosition = new(0, 1.35f, -5.2f), LocalAngles = new(4, 0, 0), FieldOfView = 22 },
            Children = { new SceneObject { LocalAngles = new(0, 165, 0), Components = [_view, _animator] } },
        };
        Children =
        [
            new Kit.Glow(width * 1.1f) { Position = new(0, height * 0.04f) },
            new StageImage { Stage = stage, Size = new(width - 12, imageHeight), Position = new(0, height * 0.02f), HitTest = HitTestMode.None },
            _number = new Kit.Text(size: height * 0.085f).CenterAt(width / 2, height * 0.08f, width - 40, height * 0.12f),
            new Image { Color = Kit.Outline.Fade(0.45f), HitTest = HitTestMode.None }.At(13, height - band - 17, width - 26, band),
            _name = new Kit.Text(size: height * 0.08f).At(16, height - band - 18, width - 32, band),
            _lock = new Kit.Icon("lock", height * 0.26f),
            _tick = new Kit.Icon("tick", height * 0.2f) { Anchor = Anchor.TopRight with { Pivot = new(0.5f) }, Position = new(-height * 0.04f, -height * 0.1f) },
            stage,
        ];
    }

    /// <param name="relativeIndex">-1 for a completed era, 0 for the current one, 1 for a locked one.</param>
    public void Show(Era era, int number, int relativeIndex)
    {
        // Only the sign of relativeIndex counts, here and below, so -2 would look the same as -1.
        Sprite = Kit.ColoredSprite("frame", relativeIndex < 0 ? UIColor.Green : relativeIndex == 0 ? UIColor.Orange : UIColor.Grey);
        (_number.Text, _name.Text) = ($"ERA {number}", era.EraName);
        (_lock.Active, _tick.Active) = (relativeIndex > 0, relativeIndex < 0);
        _view.Model = Assets.Get<Model>(era.Theme.Warriors[0]);
        _view.Tint = relativeIndex > 0 ? _lockedTint : Color.White;
        _animator.Play(relativeIndex == 0 ? "cheer" : "idle");
    }
}
