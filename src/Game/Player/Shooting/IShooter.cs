namespace Game.Player;

/// <summary>Fires when its attack clip reaches the shot.</summary>
public interface IShooter
{
    void ShootTriggered();
}
