/*
 * Shows one required talent with the level it must reach, coloured by whether that is met. The
 * inspect dialog calls Init for each row, with null when there is nothing to show. The icon and
 * the GO button both open the inspect dialog for the required talent.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>One requirement of a locked talent, with a tick or a button that leads to it.</summary>
public sealed class TalentPrerequisiteInfoView : Kit.Panel
{
    private static readonly Color _missingColor = Color.FromHex("#D6284A");

    private readonly Kit.IconButton _icon = new("talent", 80);
    private readonly Kit.Icon _completedImageView = new("tick", 72);
    private readonly Kit.Paragraph _descriptionLabel = new(size: 42) { Align = Anchor.Left };
    private readonly Kit.Button _inspectTalentButton = new(UIColor.Blue, "GO", 40);
    private Talent? _talent;

    public TalentPrerequisiteInfoView()
        : base("row")
    {
        Children = [_icon.CenterAt(64, 54), _descriptionLabel.At(124, 20, 480, 66), _completedImageView.CenterAt(700, 54), _inspectTalentButton.At(620, 14, 160, 80)];
        _icon.Clicked += Inspect;
        _inspectTalentButton.Clicked += Inspect;
    }

    /// <param name="prerequisite">Null to hide the row.</param>
    public void Init(TalentUnlockPrerequisite? prerequisite)
    {
        Active = prerequisite != null;
        if (prerequisite != null && TalentManager.Instance.GetTalent(prerequisite.TalentKey) is { } talent)
        {
            // Asks about the required level, so a talent that is researched but still below it
            // counts as missing.
            bool isCompleted = TalentManager.Instance.IsPrerequisiteCompleted(prerequisite);
            _icon.Sprite = talent.Config.TalentSprite;
            _descriptionLabel.Text = $"{talent.Config.TalentName} Lv.{prerequisite.TalentLevel}";
            _descriptionLabel.Color = isCompleted ? Kit.Navy : _missingColor;
            // The tick and the button share the right end of the row, so exactly one of them is
            // switched on.
            _completedImageView.Active = isCompleted;
            _inspectTalentButton.Active = !isCompleted;
            // Kept for Inspect, which runs later on a tap.
            _talent = talent;
        }
    }

    private void Inspect() => TalentsTab.Current.ShowTalentInspectDialog(_talent!);
}
