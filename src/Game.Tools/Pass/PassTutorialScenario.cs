using Game.App;
using Game.Data;
using Game.Pass;

namespace Game.Tools;

/// <summary>The pass opens a few levels into its era.</summary>
internal sealed class PassTutorialScenario() : TutorialScenario(TutorialType.TimelinePass)
{
    public override void Prepare(VaskDB save)
    {
        base.Prepare(save);
        save.LevelData.CurrentLevelIndex = new TimelinePassRemoteConfig().data.ActivationEraLevel;
    }
}
