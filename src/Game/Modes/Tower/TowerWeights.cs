using Engine;

namespace Game.Modes;

/// <summary>While the boss comes nearer, weights fall where the crowd stands, so that it must keep moving.</summary>
public sealed class TowerWeights(TowerPlayer player) : SceneObject
{
    /// <summary>Less than the crowd can step aside.</summary>
    private const float Radius = 1.7f;

    private const float FirstSeconds = 1.5f, Interval = 2.6f, WarningSeconds = 0.8f;

    private Sequence _drops;

    /// <summary>The one that falls next or last; null before the first.</summary>
    public FallingWeight? Current { get; private set; }

    public void Init(ChallengeRun run)
    {
        FallingWeight[] weights = [Add(new FallingWeight(maxVictims: 1) { Radius = Radius }), Add(new FallingWeight(maxVictims: 1) { Radius = Radius })];
        int count = 0;
        run.Started += () => _drops = Sequence.Of(this).Interval(FirstSeconds).Callback(() =>
        {
            Drop(weights[count++ % weights.Length]);
            _drops = Sequence.Of(this).Interval(Interval).Callback(() => Drop(weights[count++ % weights.Length])).Loop();
        });
        run.Ended += _ => _drops.Kill();
    }

    private void Drop(FallingWeight weight)
    {
        Current = weight;
        weight.WorldPosition = player.GetCrowdController().WorldPosition with { Y = 0 };
        weight.Drop(WarningSeconds);
    }
}
