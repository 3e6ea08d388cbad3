using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>One ability: its stat now and after the next level, and its last mission once that is due.</summary>
public sealed class AbilityInspectDialog : DialogBase
{
    private readonly AbilityUIElement _card = new() { HitTest = HitTestMode.None, LocalScale = new(1.15f), Position = new(0, -10) };
    private readonly HeaderRarityLabel _rarityTag = new(36);
    private readonly Kit.Text _valueText = new(size: 50);
    private readonly Kit.Paragraph _missionText = new(size: 40);

    public AbilityInspectDialog()
        : base("", UIColor.Blue, 860, 1100) => Window.Body.AddChildren(
        new Kit.Showcase(780, 540) { Children = { _card } }.At(0, 40, 780, 540),
        _rarityTag.CenterAt(390, 44),
        new Kit.Panel("row_dark") { Children = [_valueText.Inset(20, 14, 20, 20)] }.At(0, 600, 780, 180),
        _missionText.At(0, 796, 780, 130));

    public void Init(AbilityConfig ability, AbilityData record)
    {
        Init();
        _card.Init(ability, record);
        Window.Title.Text = ability.Name.ToUpperInvariant();
        Window.ColorVariant = ability.Rarity.UiColor;
        _rarityTag.SetView(ability.Rarity);

        float current = AbilityManager.Instance.GetStatValue(ability.StatType);
        float next = current + ability.GetValue(record.Level + 1) - ability.GetValue(record.Level);
        _valueText.Text = $"{BonusText.GetStatString(ability.StatType)}\n{AbilityText.GetValueString(current, ability.StatModifierType)}" +
            BonusText.GetUpgradeValueString(AbilityText.GetValueString(next, ability.StatModifierType));
        _missionText.Text = ability.Missions is [{ IsComplete: true }, .., var last]
            ? last.IsComplete ? $"{last.Name.StrikeThrough()} {"Checkmark".SpriteName()}" : last.Description
            : "";
        Window.BodyHeight = _missionText.Text == "" ? 790 : 930;
    }
}
