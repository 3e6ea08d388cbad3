using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>How many hits the wall before a gate still takes. It stands on the wall; above it, it would seem to belong to the gate behind.</summary>
public sealed class WallHealth : SceneObject
{
    private readonly HitsLeftLabel _hitsLeft = new(new Vector3(0, 0.34f, -0.85f), size: 70);
    private readonly WorldProgressBar _progressBar = new(length: 3.4f, width: 0.46f, Color.FromHex("#D9772B"), tilt: 0) { LocalPosition = new(0, 0.34f, -0.8f) };
    private readonly int _maxHealth;

    public WallHealth(int health)
    {
        _maxHealth = Math.Max(1, health);
        Children = [_progressBar, _hitsLeft];
        _hitsLeft.Show(health);
    }

    public void Show(int health)
    {
        _hitsLeft.Show(health);
        _progressBar.FillTo(health / (float)_maxHealth);
        Active = health > 0;
    }
}
