using Engine;
using Game.Core;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>An ability's card: its level, or the mission that unlocks it.</summary>
public sealed class AbilityUIElement : CollectionCard
{
    private const float InactiveAlpha = 0.65f;

    private readonly Kit.Text _missionText = new(size: 28) { Color = Kit.Gold };

    public AbilityUIElement() => Add(_missionText.At(18, Height - 72, Width - 36, 56));

    public AbilityConfig? Ability { get; private set; }

    public void Init(AbilityConfig ability, AbilityData record)
    {
        bool isLocked = record.Status == AbilityStatus.Locked;
        HasNameAtBottom = !isLocked;
        if (isLocked)
        {
            ShowSilhouette(ability.Sprite, ability.Name);
        }
        else
        {
            Show(ability.Rarity.UiColor, ability.Sprite, ability.Name, level: record.Level);
            LevelText = record.Status == AbilityStatus.Max ? "MAX" : record.Level > 0 ? $"{"LVL".Subscript()}{$"{record.Level}".SizeByPercentage(140)}".SizeByPercentage(125) : "";
            PictureTint = Color.White.Fade(record.Status == AbilityStatus.Unlocked ? InactiveAlpha : 1);
        }

        Ability = ability;
        _missionText.Text = isLocked && ability.Missions.LastOrDefault() is { IsActive: true } mission ? mission.Description.Replace(" (", "\n(") : "";
    }
}
