using System.Numerics;
using Engine;

namespace Game.Player;

/// <summary>Warriors in rings around the hero, with champions in front and pets behind.</summary>
public sealed class RingFormationController(
    CrowdController crowdController, List<Warrior> crowd, List<EliteWarrior> elites, List<ICompanion> companions, ReformationDistance reformationDistance)
    : CrowdFormationController(crowdController, crowd, elites, companions, reformationDistance, Settings.Crowd.CalculatePositions())
{
    private float _radiusOffset;

    protected override Vector2 RadiusRange => Settings.FormationRadius;

    protected override float LevelEndSpeed => 0.2f;

    public override void IncreaseFormationRadius(float offset)
    {
        _radiusOffset += offset;
        var formation = Settings.Crowd;
        formation.IncreaseRadius(_radiusOffset);
        Positions = formation.CalculatePositions();
        formation.IncreaseRadius(-_radiusOffset); // restore: the settings object is shared between levels
    }

    protected override int PlaceMiddle(float speed)
    {
        int count = 0;
        foreach (var companion in Companions)
        {
            if (companion.Place == CompanionPlace.Middle)
            {
                companion.MoveToLocalPosition(GetCrowdPositionByIndex(count++), Ease.OutQuad, 0, speed);
            }
        }

        return count;
    }

    protected override void PlaceFollowers(int warriorCount, float radius, float speed)
    {
        PlaceArc(CompanionPlace.Front, IsLevelEnd ? Settings.ChampionsLevelEnd : Settings.Champions, radius, Settings.ChampionsLevelEndMaxPositionX, speed);
        PlaceArc(CompanionPlace.Back, IsLevelEnd ? Settings.PetsLevelEnd : Settings.Pets, -radius, Settings.PetsLevelEndMaxPositionX, speed);
    }
}
