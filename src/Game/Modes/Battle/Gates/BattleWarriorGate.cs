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

    /// <summary>One for each warrior, created with the level so that a breaking barrel allocates none.</summary>
    private readonly List<IEnumerator<Wait>> _runs = [];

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
            warrior.WarriorAnimationController.PrepareSideStep();
            _warriors.Add(warrior);
            _runs.Add(RunToCrowd(warrior, Level));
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
        for (int i = 0; i < _warriors.Count; i++)
        {
            var warrior = _warriors[i];
            warrior.SetParent(Parent!);
            warrior.WorldPosition = warrior.WorldPosition with { Y = 0.01f };
            warrior.ScaleUp(0, 0.2f);
            warrior.Run(_runs[i]);
        }

        _warriors.Clear();
    }

    private static IEnumerator<Wait> RunToCrowd(Warrior warrior, int level)
    {
        var crowd = Crowd;
        var run = BattleLevelManager.Instance.ChallengeRun;
        while (run.IsRunning)
        {
            float step = MoveToPlayerSpeed * Time.Delta;
            if (warrior.TurnTowards(crowd.WorldPosition, atOnce: true) <= JoinDistance + step)
            {
                warrior.LocalAngles = Vector3.Zero;
                crowd.AddWarriorToCrowd(warrior, Era.WarriorTypeData.GetWarriorType(level), level);
                RunSounds.Current.WarriorsJoined.Play();
                yield break;
            }

            warrior.WorldPosition += warrior.Forward * step;
            yield return Wait.Frame;
        }

        warrior.WarriorAnimationController.StartIdleAnimation();
    }
}
