using Game.Champions;
using Game.Hero;
using Game.Levels;
using Game.Pets;
using Game.Player;

namespace Game.Tools;

/// <summary>Counts who takes part in the benchmark's fight, so that a change of content can't make it smaller unnoticed.</summary>
public sealed class FightCensus
{
    private const int Bullets = 600, Champions = 3, Pets = 3;

    private readonly Level _level = LevelManager.Instance.CurrentLevel!;
    private int _bulletSum, _samples;

    private CrowdController Crowd => _level.Player.GetCrowdController();

    private int MeanBullets => _bulletSum / _samples;

    private int Enemies => _level.Children.OfType<Enemy>().Count();

    /// <summary>Call once per frame.</summary>
    public void CountBullets()
    {
        _bulletSum += Bullet.Template.Pool.CreatedCount - Bullet.Template.Pool.IdleCount;
        _samples++;
    }

    public void RequireFullFight()
    {
        if (Crowd.Warriors.Count < BenchmarkScene.Warriors || Crowd.Heroes.Count == 0 || Crowd.GetChampions().Count < Champions ||
            Crowd.Pets.Count < Pets || Enemies < BenchmarkScene.Enemies || MeanBullets < Bullets)
        {
            throw new InvalidOperationException("The fight is smaller than the one that the budgets are for.");
        }
    }

    public override string ToString() =>
        $"warriors={Crowd.Warriors.Count} heroes={Crowd.Heroes.Count} champions={Crowd.GetChampions().Count} pets={Crowd.Pets.Count} enemies={Enemies} bullets={MeanBullets}";
}
