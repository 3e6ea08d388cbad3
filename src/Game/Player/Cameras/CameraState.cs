namespace Game.Player;

public enum CameraState
{
    Menu = 0,
    Default = 1,
    LevelEndShooter = 2,
    Win = 3,
    Lose = 4,
}
