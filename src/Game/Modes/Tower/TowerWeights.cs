using Engine;

namespace Game.Modes;

/// <summary>While the boss comes nearer, weights fall where the crowd stands, so that it must keep moving.</summary>
public sealed class TowerWeights(TowerPlayer player) : SceneObject
{
    /// <summary>Less than the crowd can step aside.</summary>
    private const float Radius = 1.7f;

    private const float FloorHeight = 0.12f; // of the star in the middle, which would hide the circle

    private const float FirstSeconds = 1.5f, Interval = 2.6f, WarningSeconds = 0.8f;

    private Coroutine _drops;

    /// <summary>Falls again and again.</summary>
    public FallingWeight Weight { get; } = new(maxVictims: 1) { Radius = Radius };

    public void Init(ChallengeRun run)
    {
        Add(Weight);
        run.Started += () => _drops = Run(DropWeights());
        run.Ended += _ =>
        {
            _drops.Stop();
            Weight.Active = false; // one in the air would still fall on the winners
        };
    }

    private IEnumerator<Wait> DropWeights()
    {
        yield return Wait.Seconds(FirstSeconds);
        while (true)
        {
            Weight.WorldPosition = player.GetCrowdController().WorldPosition with { Y = FloorHeight };
            Weight.Drop(WarningSeconds);
            yield return Wait.Seconds(Interval);
        }
    }
}
