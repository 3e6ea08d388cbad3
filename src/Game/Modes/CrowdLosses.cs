using Engine;

namespace Game.Modes;

/// <summary>What has killed the crowd's members, so that a defeat can say how to avoid it.</summary>
internal sealed class CrowdLosses
{
    private readonly Dictionary<string, int> _byAdvice = new(capacity: 8); // counting in mid-fight must not allocate

    public int ToEnemies { get; private set; }

    /// <summary>What to do about the threat that killed most; null if enemies killed more.</summary>
    public string? Advice => _byAdvice.Count > 0 && _byAdvice.MaxBy(static loss => loss.Value) is var worst && worst.Value >= ToEnemies
        ? $"{worst.Value} fell to {worst.Key}"
        : null;

    /// <param name="killer">Anything but an <see cref="IThreat"/> counts as an enemy.</param>
    public void Add(SceneObject? killer)
    {
        if (killer is IThreat { Advice: var advice })
        {
            _byAdvice[advice] = _byAdvice.GetValueOrDefault(advice) + 1;
        }
        else
        {
            ToEnemies++;
        }
    }
}
