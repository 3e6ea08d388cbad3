/*
 * Joins the summon level with two summon buttons, for one pet and for LargeSummonCount pets.
 * Nothing here subscribes to changes of the save, so Refresh has to be called after them; it
 * updates the level label and passes the call on to both buttons.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>The strip at the foot of the pets tab.</summary>
public sealed class PetSummonContainer : Kit.Panel
{
    public const float Height = 206;

    private readonly ProgressInfoLabel _levelLabel;

    public PetSummonContainer(PetsTab tab)
        : base("panel_dark")
    {
        Anchor = Anchor.FillBottom;
        // The 24 taken off the height is the gap below, so strip and gap together fill Height.
        Size = new(-24, Height - 24);
        Position = new(0, 24);
        Add(_levelLabel = new ProgressInfoLabel(() => tab.GetCoveringDialog<PetSummonLevelInfoDialog>().Init()).At(28, 30, 300, 114));
        Add(PetSummonButton = new PetSummonButton(tab, UIColor.Green, 1).At(350, 20, 334, 142));
        Add(PetSummon10Button = new PetSummonButton(tab, UIColor.Orange, PetsConfig.LargeSummonCount).At(698, 20, 334, 142));
    }

    public PetSummonButton PetSummonButton { get; }

    public PetSummonButton PetSummon10Button { get; }

    public void Refresh()
    {
        var save = PetShortcuts.Save;
        int level = save.GetPetSummonQualityLevel();
        _levelLabel.Show($"Lv. {level}", level, save.GetSummonQualityXp(), save.TryGetPetSummonQualityThreshold);
        PetSummonButton.Refresh();
        PetSummon10Button.Refresh();
    }
}
