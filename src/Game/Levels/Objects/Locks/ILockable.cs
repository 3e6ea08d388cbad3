using Engine;

namespace Game.Levels;

/// <summary>A road object that a chain can lock.</summary>
public interface ILockable : IDestroyable
{
    /// <summary>Called when the player touches the locked object a second time.</summary>
    void ChainUnlockFailed();
}
