using Engine;
using Game.Core;
using Game.Player;

namespace Game.Champions;

/// <summary>A copy of the casting champion: a magician's clone or a ninja's shadow.</summary>
public sealed class SkillFigure : SkillProp
{
    public static new readonly Template<SkillFigure> Template = new(static () => new SkillFigure());

    private static readonly SkillLook _plain = new();

    private readonly Animator _animator = new();
    private Champion? _champion;

    private SkillFigure() => Body.Add(_animator);

    public static SkillFigure Show(SkillCast cast, Color glow, string clip)
    {
        var figure = cast.Show(Template, _plain, cast.Position);
        var champion = cast.Warrior.Champion;
        (figure.View.Model, figure.View.Overlay) = (cast.Warrior.WarriorVisualsController.View.Model, glow);
        if (figure._champion != champion)
        {
            figure._champion = champion;
            figure.View.Attachments.Clear();
            champion.WeaponDefinition.AttachTo(figure.View);
        }

        figure._animator.SetSpeed("AttackSpeed", 2);
        figure._animator.Play(clip, fade: 0);
        return figure;
    }
}
