using System.Numerics;
using Engine;
using Game.Champions;
using Game.Core;
using Game.Hero;
using Game.Levels;
using Game.Pets;

namespace Game.Player;

/// <summary>
/// Assigns formation slots: warriors in rings, champions in front, pets behind. On the main game's road the warriors form a
/// column, which the hero, the champions and the pets follow.
/// </summary>
public sealed class CrowdFormationController(
    CrowdController crowdController,
    List<Warrior> crowd,
    List<HeroWarrior> heroes,
    List<ChampionWarrior> champions,
    List<Pet> pets,
    ReformationDistance reformationDistance)
{
    private const float RegroupSpeed = 5;
    private const float LevelEndSpeed = 0.2f;
    private const float ColumnLevelEndSpeed = 3;
    private const float HeroDistance = 1; // behind the last rank

    private readonly FormationSettings _settings = FormationSettings.Instance;
    private float _radiusOffset;
    private readonly bool _isColumn = crowdController.GameMode == GameMode.MainGame;
    private List<Vector3> _crowdPositions = crowdController.GameMode == GameMode.MainGame
        ? FormationSettings.Instance.Column.CalculatePositions()
        : FormationSettings.Instance.Crowd.CalculatePositions();
    private bool _isLevelEnd;
    private bool _preventCrowdPositionAdjustments;
    private Coroutine _reformRoutine;

    public AlternatingArcFormation PetsFormation => _settings.Pets;

    private ColumnFormation Column => _isLevelEnd ? _settings.ColumnLevelEnd : _settings.Column;

    /// <summary>Widens the rings to make room for a hero.</summary>
    public void IncreaseFormationRadius(float offset)
    {
        if (_isColumn)
        {
            return;
        }

        _radiusOffset += offset;
        var formation = _settings.Crowd;
        formation.IncreaseRadius(_radiusOffset);
        _crowdPositions = formation.CalculatePositions();
        formation.IncreaseRadius(-_radiusOffset); // restore: the settings object is shared between levels
    }

    /// <summary>Wraps around when there are more members than slots.</summary>
    public Vector3 GetCrowdPositionByIndex(int index) => _crowdPositions[index % _crowdPositions.Count];

    public float GetRadius(int count)
    {
        var radius = _isColumn ? Column.Radius : _settings.FormationRadius;
        return float.Lerp(radius.X, radius.Y, Math.Clamp(count / (float)_crowdPositions.Count, 0, 1));
    }

    /// <param name="adjustmentSpeed">Metres per second; 0 for the default speed.</param>
    public void AdjustCrowdPositions(bool isCrowdOnly, float adjustmentSpeed)
    {
        if (_preventCrowdPositionAdjustments)
        {
            return;
        }

        int firstWarrior = isCrowdOnly || _isColumn ? 0 : heroes.Count;
        for (int i = 0; i < heroes.Count && !isCrowdOnly; i++)
        {
            heroes[i].MoveToLocalPosition(_isColumn ? GetRear() : GetCrowdPositionByIndex(i), Ease.OutQuad, 0, adjustmentSpeed);
        }

        for (int i = 0; i < crowd.Count; i++)
        {
            crowd[i].MoveToLocalPosition(GetCrowdPositionByIndex(firstWarrior + i), Ease.OutQuad, 0, adjustmentSpeed);
        }

        float radius = GetRadius(crowd.Count + firstWarrior);
        AdjustChampions(radius, adjustmentSpeed);
        AdjustPets(radius, adjustmentSpeed);
    }

    /// <summary>Closes the gaps after a delay or a distance, as set by <see cref="ReformationDistance"/>.</summary>
    public void AdjustCrowdPositionsWithDelay(IPlayer player)
    {
        _reformRoutine.Stop();
        if (crowdController.ActiveInScene)
        {
            _reformRoutine = crowdController.Run(RegroupAfterDelay(player));
        }
    }

    public void TogglePositionLock(bool isLocked) => _preventCrowdPositionAdjustments = isLocked;

    /// <summary>Switches to the level-end formation and locks the positions.</summary>
    public void ToggleLevelEndMode(bool isLevelEnd)
    {
        _isLevelEnd = isLevelEnd;
        if (_isColumn)
        {
            _crowdPositions = Column.CalculatePositions();
        }

        AdjustCrowdPositions(isCrowdOnly: false, _isColumn ? ColumnLevelEndSpeed : LevelEndSpeed);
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

        foreach (var hero in heroes)
        {
            KeepIfCloser(hero, position, ref nearest, ref warrior);
        }

        foreach (var champion in champions)
        {
            KeepIfCloser(champion, position, ref nearest, ref warrior);
        }

        return warrior != null;
    }

    private static void KeepIfCloser(WarriorBase candidate, Vector3 position, ref float nearest, ref WarriorBase? warrior)
    {
        float distance = Vector3.DistanceSquared(candidate.WorldPosition, position);
        if (distance < nearest)
        {
            nearest = distance;
            warrior = candidate;
        }
    }

    private void AdjustChampions(float radius, float speed)
    {
        if (champions.Count == 0)
        {
            return;
        }

        var arc = _isLevelEnd ? _settings.ChampionsLevelEnd : _settings.Champions;
        for (int i = 0; i < champions.Count; i++)
        {
            var slot = _isColumn
                ? GetRear() + _settings.ColumnChampions[i % _settings.ColumnChampions.Count]
                : arc.GetPosition(i, champions.Count, radius + ChampionsManager.Instance.CrowdSpacingOffset);
            champions[i].MoveToLocalPosition(ClampAtLevelEnd(slot, _settings.ChampionsLevelEndMaxPositionX), Ease.OutQuad, 0, speed);
        }
    }

    private void AdjustPets(float radius, float speed)
    {
        if (pets.Count == 0)
        {
            return;
        }

        var arc = _isLevelEnd ? _settings.PetsLevelEnd : _settings.Pets;
        for (int i = 0; i < pets.Count; i++)
        {
            var slot = _isColumn ? GetRear() + _settings.ColumnPets[i % _settings.ColumnPets.Count] : arc.GetPosition(i, pets.Count, -radius);
            pets[i].MoveToLocalPosition(ClampAtLevelEnd(slot, _settings.PetsLevelEndMaxPositionX), Ease.OutQuad, 0, speed);
        }
    }

    /// <summary>Where the hero follows the column.</summary>
    private Vector3 GetRear()
    {
        float z = 0;
        for (int i = 0; i < Math.Min(crowd.Count, _crowdPositions.Count); i++)
        {
            z = MathF.Min(z, _crowdPositions[i].Z);
        }

        return new Vector3(0, 0, crowd.Count == 0 ? 0 : z - HeroDistance);
    }

    private Vector3 ClampAtLevelEnd(Vector3 position, float maxX) => _isLevelEnd ? position with { X = Math.Clamp(position.X, -maxX, maxX) } : position;

    private IEnumerator<Wait> RegroupAfterDelay(IPlayer player)
    {
        if (reformationDistance.IsDurationBased)
        {
            yield return Wait.Seconds(reformationDistance.Distance);
        }
        else
        {
            float end = crowdController.WorldPosition.Z + reformationDistance.Distance;
            while (crowdController.WorldPosition.Z < end)
            {
                yield return Wait.Frame;
            }
        }

        if (!player.IsKilled && crowdController.GetAliveWarriorCount() > 0)
        {
            AdjustCrowdPositions(isCrowdOnly: false, RegroupSpeed);
        }
    }
}
