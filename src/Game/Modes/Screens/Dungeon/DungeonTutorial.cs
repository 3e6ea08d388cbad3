using Game.Data;

namespace Game.Modes.Screens;

public sealed class DungeonTutorial() : ChallengeTutorial(TutorialType.Dungeon, "Dodge the traps to win keys!");
