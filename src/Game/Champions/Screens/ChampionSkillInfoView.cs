using System.Numerics;
using Engine;
using Game.Core;
using Game.Ui;
using static Game.Champions.Screens.ChampionShortcuts;

namespace Game.Champions.Screens;

/// <summary>The row of one skill: active, outgrown or still locked.</summary>
public sealed class ChampionSkillInfoView : Kit.Panel
{
    public const float Width = 880, Height = 150;

    private readonly Kit.Icon _icon = new Kit.Icon("star", 116).CenterAt(78, 72);
    private readonly Kit.Icon _lock = new Kit.Icon("lock", 64).CenterAt(116, 104);
    private readonly Kit.Paragraph _header = new Kit.Paragraph(size: 40) { Align = Anchor.Left, WordWrap = false }.At(156, 12, 420, 50);
    private readonly Kit.Paragraph _description = new Kit.Paragraph(size: 30) { Align = Anchor.Left }.At(156, 58, 700, 74);
    private readonly Kit.Paragraph _level = new Kit.Paragraph(size: 30) { Align = Anchor.Right, WordWrap = false }.At(570, 14, 284, 46);
    private Sequence _unlockSequence;

    public ChampionSkillInfoView()
        : base("row") => Children = [_icon, _lock, _header, _description, _level];

    /// <param name="level">The champion's level; 0 while it is locked.</param>
    public void Init(ChampionSkillStrategy skill, int skillIndex, int level)
    {
        int unlockLevel = Config.GetSkillUnlockLevel(skillIndex);
        bool isUnlocked = level >= unlockLevel;
        bool isActive = Config.TryGetActiveSkillIndex(level, out int active) && active == skillIndex;
        _unlockSequence.Kill();
        _icon.SetSprite(skill.Sprite);
        _header.Text = skill.Name;
        _description.Text = skill.GetDescription();
        Sprite = Assets.Get<Sprite>(isActive ? "row_gold" : "row");
        _level.Text = isActive ? "tick".SpriteName().SizeByPercentage(140) : isUnlocked ? "" : $"Unlock at level {unlockLevel}";
        _lock.Active = !isUnlocked;
        _lock.Alpha = 1;
        _lock.LocalScale = Vector3.One;
        _lock.LocalAngles = Vector3.Zero;
        _icon.Alpha = isUnlocked ? 1 : 0.75f;
    }

    public void PlayUnlockAnimation()
    {
        _lock.Active = true;
        _unlockSequence = Sequence.Of(this)
            .Append(_lock.Punch(TransformChannel.Rotation, new Vector3(0, 0, 20), 0.5f, vibrato: 20))
            .Append(_lock.FadeTo(0, 0.3f).Ease(Ease.InOutSine))
            .Join(_lock.ScaleTo(4, 0.3f).Ease(Ease.InOutSine));
    }
}
