using Engine;
using Game.Player;

namespace Game.Levels;

/// <summary>A level's road: its sections and scenery and, in the main game, what stands at its end.</summary>
public sealed class Road : SceneObject
{
    private readonly List<Section> _sections = [];

    /// <summary>From the middle to the edge, which is as far as the crowd can be steered.</summary>
    public static float HalfWidth => MathF.Abs(PlayerMovementSettings.Current.data.bounds.X);

    public Section LastSection => _sections[^1];

    /// <summary>Null in a dungeon.</summary>
    public LevelEndEraGate? LevelEndEraGate { get; private set; }

    /// <summary>Null in a dungeon.</summary>
    public LevelEndController? LevelEndController { get; private set; }

    /// <summary>Builds a main-game road, with the current era's level end and the gate to the next era.</summary>
    public void Setup(RoadData roadData)
    {
        var era = GameplayRuntimeConfig.CurrentEra;
        SetupSections(roadData);
        LevelEndEraGate = LastSection.NodeEnd.Add(new LevelEndEraGate());
        LevelEndEraGate.Setup(GameplayRuntimeConfig.CurrentTimeline.IsLastEra(era) ? null : GameplayRuntimeConfig.GetEraByOffset(1));
        LevelEndController = Add(era.EraDifficulty.CreateLevelEndController());
        LevelEndController.Init(this);
    }

    public void SetupSections(RoadData roadData)
    {
        foreach (var record in roadData.SectionDatas)
        {
            var section = Add(record.SectionType == SectionType.LevelEndShooter ? new LevelEndSection() : new Section());
            section.Init(record);
            _sections.Add(section);
        }

        if (_sections.Count == 0)
        {
            throw new InvalidDataException("The road has no sections.");
        }
    }

    /// <summary>Comes last: a wall moves the road's end, and the scenery leaves room for the belts of collect gates.</summary>
    public void BuildScenery(EraTheme theme)
    {
        theme.ApplySky();
        foreach (var section in _sections)
        {
            section.BuildStrips(theme, section == LastSection ? theme.FogEnd : 0); // the road runs on into the fog
        }

        float sideBeltEndZ = Parent!.Children.OfType<CollectCrowdGate>().Max(static gate => (float?)gate.WorldPosition.Z) ?? float.MinValue;
        Add(new Landscape(theme, _sections[0].NodeStart.WorldPosition.Z, LastSection.NodeEnd.WorldPosition.Z + theme.FogEnd, sideBeltEndZ));
    }
}
