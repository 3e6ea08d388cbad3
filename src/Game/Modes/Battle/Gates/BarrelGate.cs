using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>A prize on a barrel. Destroying the barrel wins the prize; touching it loses the prize.</summary>
public abstract class BarrelGate : Spawnable
{
    private bool _isClosed;

    public Barrel Barrel { get; private set; } = null!;

    protected static Era Era => BattleLevelManager.Instance.Battle.Era;

    protected static CrowdController Crowd => BattleLevelManager.Instance.BattlePlayer.GetCrowdController();

    /// <summary>Parent of the prize, on top of the barrel.</summary>
    protected SceneObject Top { get; } = new() { Name = "Top", LocalPosition = new(0, Barrel.Height, 0) };

    protected int Level { get; private set; }

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        var data = (BattleBarrelSpawnData)spawnData;
        Level = Math.Max(1, data.Level);
        Barrel = Add(new Barrel(this, data.BarrelHealth));
        Add(Top);
    }

    public override void Init() => this.StartApproach();

    public override void OnLevelStarted() => Barrel.SetRolling(true);

    public override void OnLevelCompleted(bool status) => Barrel.SetRolling(false);

    public void BarrelDestroyed()
    {
        if (!_isClosed && BattleLevelManager.Instance.ChallengeRun.IsRunning)
        {
            GivePrize();
            Close();
        }
    }

    public void Close()
    {
        if (!_isClosed)
        {
            _isClosed = true;
            this.ShrinkAway();
        }
    }

    protected abstract void GivePrize();
}
