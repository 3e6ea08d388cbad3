using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>An ability's card: its level and bonus, or the mission that unlocks it.</summary>
public sealed class AbilityUIElement : FlipCard
{
    private const float InactiveAlpha = 0.65f;

    private readonly Kit.Text _missionText = new(size: 28) { Color = Kit.Gold };
    private readonly Kit.Text _statText = new(size: 30);
    private readonly Kit.Tag _timelineBanner = new(UIColor.Red, "", 28);

    public AbilityUIElement() => this.AddChildren(
        _missionText.At(18, Height - 72, Width - 36, 56), _statText.At(18, Height - 68, Width - 36, 44), _timelineBanner.CenterAt(Width / 2, 40));

    public AbilityConfig? Ability { get; private set; }

    public void Init(AbilityConfig ability, AbilityData record)
    {
        bool isLocked = record.Status == AbilityStatus.Locked;
        if (isLocked)
        {
            ShowSilhouette(ability.Sprite, ability.Name);
        }
        else
        {
            Show(ability.Rarity.UiColor, ability.Sprite, ability.Name, record.Level > 0 ? AbilityText.Bonus(ability, record.Level) : "", record.Level);
            LevelText = record.Level > 0 ? $"{"LVL".Subscript()}{$"{record.Level}".SizeByPercentage(140)}".SizeByPercentage(125) : "";
            PictureTint = Color.White.Fade(record.Status == AbilityStatus.Unlocked ? InactiveAlpha : 1);
        }

        Ability = ability;
        _missionText.Text = isLocked ? AbilityText.NextMission(ability).Replace(" (", "\n(") : "";
        _statText.Text = isLocked ? "" : record.Status == AbilityStatus.Max ? "MAX" : BonusText.GetShortName(ability.StatType);
        var timeline = ability.Missions.Find(static mission => mission is TimelineUnlockMission { IsComplete: false });
        _timelineBanner.Active = isLocked && timeline != null;
        _timelineBanner.Text = $"TIMELINE {timeline?.Target + 1}";
    }
}
