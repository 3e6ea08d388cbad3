using Game.Screens;

namespace Game.Modes.Screens;

public static class ModeScenes
{
    extension(SceneFlowManager manager)
    {
        public void EnterBattleGameFlow() => manager.Enter(new BattleScene(), SceneFlowState.Battle);

        public void EnterDungeonGameFlow() => manager.Enter(new DungeonScene(), SceneFlowState.Dungeon);

        public void EnterTowerGameFlow() => manager.Enter(new TowerScene(), SceneFlowState.Tower);
    }
}
