using Engine;

namespace Game;

/// <summary>A road object that a chain can lock.</summary>
public interface ILockable : ILiving
{
    /// <summary>The crowd ran into it a second time while it was locked.</summary>
    void ChainUnlockFailed();
}
