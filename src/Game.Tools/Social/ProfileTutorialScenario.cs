using Game.App;
using Game.Data;

namespace Game.Tools;

/// <summary>The profile opens after its unlock level, not at it.</summary>
internal sealed class ProfileTutorialScenario() : TutorialScenario(TutorialType.PlayerProfile)
{
    public override void Prepare(VaskDB save)
    {
        base.Prepare(save);
        save.LevelData.CurrentLevelIndex++;
    }
}
