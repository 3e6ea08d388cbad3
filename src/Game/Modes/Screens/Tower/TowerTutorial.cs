using Game.Data;
using Game.Integration;

namespace Game.Modes.Screens;

public sealed class TowerTutorial() : ChallengeTutorial(TutorialType.Tower, "A boss guards every floor!")
{
    public override bool IsFeatureActive => TowerManager.Instance.IsActive;

    public override void SetTutorialDone()
    {
        bool wasDone = IsTutorialDone;
        base.SetTutorialDone();
        if (!wasDone)
        {
            OmbreluxLogger.Current.TowerActivated();
        }
    }
}
