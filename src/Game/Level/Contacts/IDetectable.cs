using Engine;

namespace Game;

/// <summary>Notices the player from afar, through its range trigger.</summary>
public interface IDetectable : ILiving
{
    void Detected(IPlayer player);
}
