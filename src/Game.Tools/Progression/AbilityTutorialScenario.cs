using Game.Data;

namespace Game.Tools;

internal sealed class AbilityTutorialScenario() : TutorialScenario(TutorialType.Ability)
{
    public override Dictionary<string, string> Remote => AbilityPages.AbilitiesOn;
}
