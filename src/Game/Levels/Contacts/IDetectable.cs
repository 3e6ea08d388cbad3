using Engine;

namespace Game.Levels;

/// <summary>An object that detects the player through a <see cref="RangeTrigger"/>.</summary>
public interface IDetectable : IDestroyable
{
    void Detected(IPlayer player);
}
