using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>A number that a sign foresees. It stays as it is until it would mislead, so that the player can compare it with others.</summary>
internal sealed class SteadyForecast(Func<PlayerManager, float> foresee)
{
    private const float RefreshInterval = 0.25f; // in seconds
    private const float Tolerance = 0.15f; // as a share of the shown number

    private double _nextRefresh;

    public float Value { get; private set; }

    /// <summary>Looks at once whether the number still holds, because something has changed.</summary>
    public void Invalidate() => _nextRefresh = 0;

    /// <returns>True if the number has changed.</returns>
    public bool Refresh()
    {
        if (Time.Game < _nextRefresh || LevelManager.Instance.CurrentLevel?.Player is not { } player)
        {
            return false;
        }

        _nextRefresh = Time.Game + RefreshInterval;
        float value = foresee(player);
        if (MathF.Abs(value - Value) <= Tolerance * MathF.Abs(Value))
        {
            return false;
        }

        Value = value;
        return true;
    }
}
