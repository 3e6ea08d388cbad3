using Game.Data;

namespace Game.Modes.Screens;

public sealed class DungeonTutorial() : ChallengeTutorial(TutorialType.Dungeon);
