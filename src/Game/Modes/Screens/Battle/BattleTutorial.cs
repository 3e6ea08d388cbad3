using Game.Data;

namespace Game.Modes.Screens;

public sealed class BattleTutorial() : ChallengeTutorial(TutorialType.Battle, "Hold off the enemy army to win diamonds!");
