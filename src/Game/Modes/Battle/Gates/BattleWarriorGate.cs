using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;
using Game.Player;

namespace Game.Modes;

/// <summary>Warriors on a barrel, who run over to the crowd when it breaks.</summary>
public sealed class BattleWarriorGate : BarrelGate
{
    private const float MoveToPlayerSpeed = 16, JoinDistance = 1, RowWidth = 2.8f;

    private readonly List<Warrior> _warriors = [];

    public int Count { get; private set; }

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        Count = ((BattleWarriorGateSpawnData)spawnData).Count;
    }

    public override void Init()
    {
        base.Init();
        for (int i = 0; i < Count; i++)
        {
            var position = new Vector3(((i + 0.5f) / Count - 0.5f) * RowWidth, 0, i % 2 * 0.5f - 0.25f);
            var warrior = Top.Add(new Warrior { LocalPosition = position, LocalAngles = new(0, 180, 0), LocalScale = new(BattleConfig.Current.BarrelWarriorScale) });
            warrior.Setup(Level, Era, GameMode.Battle);
            warrior.WarriorAnimationController.StartIdleAnimation();
            _warriors.Add(warrior);
        }
    }

    public override void OnLevelStarted()
    {
        base.OnLevelStarted();
        _warriors.ForEach(static warrior => warrior.WarriorAnimationController.StartRunningAnimation());
    }

    public override void OnLevelCompleted(bool status)
    {
        base.OnLevelCompleted(status);
        _warriors.ForEach(static warrior => warrior.WarriorAnimationController.StartIdleAnimation());
    }

    protected override void GivePrize()
    {
        foreach (var warrior in _warriors)
        {
            warrior.SetParent(Parent!);
            warrior.WorldPosition = warrior.WorldPosition with { Y = 0.01f };
            warrior.ScaleUp(0, 0.2f);
        }

        Crowd.Run(RunToCrowd(Crowd)); // the gate is gone before they arrive
    }

    private IEnumerator<Wait> RunToCrowd(CrowdController crowd)
    {
        float distance = Vector3.Distance(WorldPosition, crowd.WorldPosition);
        while (distance > JoinDistance)
        {
            yield return Wait.Frame;
            if (!BattleLevelManager.Instance.ChallengeRun.IsRunning)
            {
                _warriors.ForEach(static warrior => warrior.WarriorAnimationController.StartIdleAnimation());
                yield break;
            }

            float step = MoveToPlayerSpeed * Time.Delta;
            distance -= step;
            foreach (var warrior in _warriors)
            {
                warrior.TurnTowards(crowd.WorldPosition, atOnce: true);
                warrior.WorldPosition += warrior.Forward * step;
            }
        }

        foreach (var warrior in _warriors)
        {
            warrior.LocalAngles = Vector3.Zero;
            crowd.AddWarriorToCrowd(warrior, Era.WarriorTypeData.GetWarriorType(Level));
        }

        RunSounds.Current.WarriorsJoined.Play();
    }
}
