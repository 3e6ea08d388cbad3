/*
 * Prepares the saves for pet tutorials. Each scenario runs the base preparation first and changes
 * the pet data afterwards, so its own values are the ones that remain.
 */
using Game.App;
using Game.Data;

namespace Game.Tools;

internal sealed class PetBuildScenario() : TutorialScenario(TutorialType.PetBuild)
{
    public override void Prepare(VaskDB save)
    {
        base.Prepare(save);
        save.PetsData.IsPetBuildUnlocked = true;
    }
}

internal sealed class PetsCompensationScenario() : TutorialScenario(TutorialType.PetsV1Compensation)
{
    public override void Prepare(VaskDB save)
    {
        base.Prepare(save);
        PetSaves.MakeFirstGeneration(save.PetsData);
    }
}
