using Engine;

namespace Game.Levels;

/// <summary>A lock that takes a number of hits, whatever their damage.</summary>
public abstract class Locker(int health) : SceneObject
{
    private bool _hasBumped;

    public bool IsLocked => Health > 0;

    protected int Health { get; private set; } = health;

    public virtual void Hit() => Health--;

    /// <summary>Knocks the crowd back at its first touch.</summary>
    /// <returns>False at the second touch, which costs the crowd what is locked.</returns>
    public bool TryBump(IPlayer player)
    {
        if (_hasBumped)
        {
            return false;
        }

        _hasBumped = true;
        player.Bump();
        return true;
    }
}
