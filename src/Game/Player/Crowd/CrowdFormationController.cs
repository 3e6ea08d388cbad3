using System.Numerics;
using Engine;

namespace Game.Player;

/// <summary>Moves the warriors and their companions to their places in the crowd.</summary>
public abstract class CrowdFormationController(
    CrowdController crowdController,
    List<Warrior> crowd,
    List<EliteWarrior> elites,
    List<ICompanion> companions,
    ReformationDistance reformationDistance,
    List<Vector3> positions)
{
    private const float RegroupSpeed = 5;

    private readonly Reformation _reformation = new(crowdController, reformationDistance);
    private bool _preventCrowdPositionAdjustments;
    private Coroutine _reformRoutine;

    protected static FormationSettings Settings => FormationSettings.Current;

    /// <summary>The warriors' places, from the middle outwards.</summary>
    protected List<Vector3> Positions { get; set; } = positions;

    /// <summary>How large the warriors and the shots of this crowd are drawn, as a multiple of the usual size.</summary>
    public float BodySize { get; private set; } = 1;

    protected List<ICompanion> Companions => companions;

    protected bool IsLevelEnd { get; private set; }

    /// <summary>The crowd's radius when empty (X) and when every slot is filled (Y).</summary>
    protected abstract Vector2 RadiusRange { get; }

    /// <summary>The size of the warriors' bodies in an empty crowd (X) and when every slot is filled (Y).</summary>
    protected virtual Vector2 BodySizeRange => Vector2.One;

    /// <summary>The speed of the change to the level-end formation, in metres per second.</summary>
    protected abstract float LevelEndSpeed { get; }

    /// <summary>Makes room for a companion in the middle.</summary>
    public virtual void IncreaseFormationRadius(float offset)
    {
    }

    /// <summary>Wraps around when there are more members than slots.</summary>
    public Vector3 GetCrowdPositionByIndex(int index) => Positions[index % Positions.Count];

    /// <summary>Where the same member stands, or will stand, beyond the finish line.</summary>
    public virtual Vector3 GetLevelEndPosition(int index) => GetCrowdPositionByIndex(index);

    public float GetRadius(int count) => Interpolate(RadiusRange, count);

    public int GetCompanionCount(CompanionPlace place)
    {
        int count = 0;
        foreach (var companion in companions)
        {
            count += companion.Place == place ? 1 : 0;
        }

        return count;
    }

    /// <param name="adjustmentSpeed">Metres per second; 0 for the default speed.</param>
    public void AdjustCrowdPositions(bool isCrowdOnly, float adjustmentSpeed)
    {
        if (_preventCrowdPositionAdjustments)
        {
            return;
        }

        int firstWarrior = isCrowdOnly ? 0 : PlaceMiddle(adjustmentSpeed);
        BodySize = Interpolate(BodySizeRange, crowd.Count);
        for (int i = 0; i < crowd.Count; i++)
        {
            crowd[i].WarriorVisualsController.View.Scale = BodySize;
            crowd[i].MoveToLocalPosition(GetCrowdPositionByIndex(firstWarrior + i), Ease.OutQuad, 0, adjustmentSpeed);
        }

        PlaceFollowers(crowd.Count, GetRadius(crowd.Count + firstWarrior), adjustmentSpeed);
    }

    /// <summary>Closes the gaps after a delay or a distance, as set by <see cref="ReformationDistance"/>.</summary>
    public void AdjustCrowdPositionsWithDelay()
    {
        _reformRoutine.Stop();
        if (crowdController.ActiveInScene)
        {
            _reformation.Reset();
            _reformRoutine = crowdController.Run(_reformation);
        }
    }

    /// <summary>Closes the gaps at a run, if anyone is left.</summary>
    public void Regroup()
    {
        if (!crowdController.Player.IsKilled && crowdController.GetAliveWarriorCount() > 0)
        {
            AdjustCrowdPositions(isCrowdOnly: false, RegroupSpeed);
        }
    }

    public void TogglePositionLock(bool isLocked) => _preventCrowdPositionAdjustments = isLocked;

    /// <summary>Switches to the level-end formation and locks the positions.</summary>
    public void ToggleLevelEndMode(bool isLevelEnd)
    {
        IsLevelEnd = isLevelEnd;
        OnLevelEndChanged();
        AdjustCrowdPositions(isCrowdOnly: false, LevelEndSpeed);
        _preventCrowdPositionAdjustments = isLevelEnd;
    }

    public bool TryGetClosestWarrior(Vector3 position, out WarriorBase? warrior)
    {
        warrior = null;
        float nearest = float.MaxValue;
        foreach (var member in crowd)
        {
            KeepIfCloser(member, position, ref nearest, ref warrior);
        }

        if (warrior != null)
        {
            return true;
        }

        foreach (var elite in elites)
        {
            KeepIfCloser(elite, position, ref nearest, ref warrior);
        }

        return warrior != null;
    }

    protected virtual void OnLevelEndChanged()
    {
    }

    /// <summary>Places the companions that stand among the warriors.</summary>
    /// <returns>How many of the warriors' slots they take.</returns>
    protected virtual int PlaceMiddle(float speed) => 0;

    /// <summary>Places the companions around the warriors.</summary>
    protected abstract void PlaceFollowers(int warriorCount, float radius, float speed);

    /// <param name="radius">Negative for an arc behind the crowd.</param>
    /// <param name="levelEndMaxX">At the level end, no companion stands further out.</param>
    protected void PlaceArc(CompanionPlace place, AlternatingArcFormation arc, float radius, float levelEndMaxX, float speed)
    {
        int count = GetCompanionCount(place);
        int slot = 0;
        foreach (var companion in companions)
        {
            if (companion.Place == place)
            {
                var position = arc.GetPosition(slot++, count, radius + MathF.CopySign(companion.Spacing, radius));
                position.X = IsLevelEnd ? Math.Clamp(position.X, -levelEndMaxX, levelEndMaxX) : position.X;
                companion.MoveToLocalPosition(position, Ease.OutQuad, 0, speed);
            }
        }
    }

    private float Interpolate(Vector2 range, int count) => float.Lerp(range.X, range.Y, Math.Clamp(count / (float)Positions.Count, 0, 1));

    private static void KeepIfCloser(WarriorBase candidate, Vector3 position, ref float nearest, ref WarriorBase? warrior)
    {
        float distance = Vector3.DistanceSquared(candidate.WorldPosition, position);
        if (distance < nearest)
        {
            nearest = distance;
            warrior = candidate;
        }
    }
}
