/*
 * Shows a glowing double of the caster at the caster's position, playing a given clip. Figures
 * come from a template and can be reused, so Show sets model, glow and animation each time but
 * changes the weapon only when the champion differs.
 */
using Engine;

namespace Game.Champions;

/// <summary>A copy of the casting champion: a magician's clone or a ninja's shadow.</summary>
public sealed class ChampionClone : SkillProp
{
    public static new readonly Template<ChampionClone> Template = new(static () => new ChampionClone());

    private static readonly SkillLook _plain = new();

    private readonly Animator _animator = new();
    /// <summary>
    /// The champion whose weapon the figure carries; null before its first use.
    /// </summary>
    private Champion? _champion;

    private ChampionClone() => Body.Add(_animator);

    public static ChampionClone Show(SkillCast cast, Color glow, string clip)
    {
        var figure = cast.Show(Template, _plain, cast.Position);
        var champion = cast.Warrior.Champion;
        figure.View.Model = cast.Warrior.WarriorVisualsController.View.Model;
        figure.View.Overlay = glow;
        if (figure._champion != champion)
        {
            figure._champion = champion;
            figure.View.Attachments.Clear();
            champion.WeaponDefinition.AttachTo(figure.View);
        }

        figure._animator.SetSpeed("AttackSpeed", 2);
        // No fade, so a reused figure doesn't blend out of its last pose.
        figure._animator.Play(clip, fade: 0);
        return figure;
    }
}
