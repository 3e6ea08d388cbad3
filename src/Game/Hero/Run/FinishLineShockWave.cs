using Engine;
using Game.Data;
using Game.Levels;
using Game.Player;

namespace Game.Hero;

/// <summary>A wave from the finish line that damages the wall's layers one after another. An item set grants it.</summary>
public sealed class FinishLineShockWave : Component
{
    private const float SecondsPerLayer = 0.1f;

    private CrowdController Crowd => (CrowdController)Object;

    protected override void OnCreated() => PlayerManager.PlayerSectionChanged += OnSectionChanged;

    protected override void OnDestroyed() => PlayerManager.PlayerSectionChanged -= OnSectionChanged;

    private void OnSectionChanged(SectionType section)
    {
        float strength = StatsCalculator.Instance.GetStat(StatType.FinishLineShockWave, StatSourceFlag.All);
        if (section == SectionType.LevelEndShooter && strength > 0)
        {
            FinishLineShockWaveParticle.Template.Take(Crowd.WorldPosition with { Y = 3 });
            Run(Strike(HexagonLevelEndController.Current?.Layers ?? [], strength * Crowd.CrowdStatsController.GetHeroDamageForEra()));
        }
    }

    private IEnumerator<Wait> Strike(IReadOnlyList<LevelEndLayer> layers, float damage)
    {
        foreach (var layer in layers)
        {
            yield return Wait.Seconds(SecondsPerLayer);
            if (!GameManager.Instance.IsRunning)
            {
                yield break;
            }

            foreach (var hexagon in layer.Hexagons)
            {
                hexagon.Hit(new HitInfo(damage, Crowd), punchMultiplier: 3);
            }
        }
    }
}
