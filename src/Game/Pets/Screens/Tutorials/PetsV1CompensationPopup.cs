using Game.Data;
using Game.Integration;
using Game.Ui;

namespace Game.Pets.Screens;

[Popup(PopupType.PetsV1Compensation)]
public sealed class PetsV1CompensationPopup : CompensationPopup
{
    public PetsV1CompensationPopup()
        : base("NEW PETS", "Pets have been reworked and start afresh. Here are all your eggs and the food you spent on them!")
    {
        ExitButton.Visible = false;
        FliesRewards = false;
    } // claiming is the only way out

    private static TutorialSaveData Tutorials => PlayerData.Current.TutorialData;

    protected override List<(CurrencyType Currency, float Amount)> GetRewards() =>
        PetShortcuts.Save.TryGetCompensationReward(out var rewards) ? rewards.ConvertAll(static reward => (reward.CurrencyType, reward.Value)) : [];

    /// <summary>The flag is saved together with the refund, so that a kill can't pay it twice.</summary>
    protected override void Claim()
    {
        if (!Tutorials.IsPetsV1FeatureCompensated)
        {
            CreditRewards();
            Tutorials.IsPetsV1FeatureCompensated = true;
            OmbreluxLogger.Current.PetsMigrationDone();
        }
    }
}
